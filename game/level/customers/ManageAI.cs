namespace Talmoria;

/// <summary>Sends people past the shop while the level has guests or time left.</summary>
public sealed class ManageAI : Component
{
    private const int ShortestPause = 10;
    private const int LongestPause = 14;

    /// <summary>The people; each walks by itself when it is shown.</summary>
    public GameObject[] LstCus = [];

    /// <summary>Seconds until the next one.</summary>
    public float timeInit = 20;

    public int cusIndex;
    public float time;

    protected override void OnEnable() => SendNext();

    protected override void OnFrame()
    {
        time += Clock.Delta;
        if (GameSetting.CUS_NUM <= 0 || time < timeInit) return;
        time = 0;
        SendNext();
    }

    private void SendNext()
    {
        timeInit = Chance.Range(ShortestPause, LongestPause + 1);
        if (LstCus.Length == 0) return;
        cusIndex = Chance.Range(0, LstCus.Length);
        LstCus[cusIndex].SetActive(true);
    }
}
