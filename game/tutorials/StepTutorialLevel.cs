namespace Talmoria;

/// <summary>One step of a level's lesson.</summary>
public sealed class StepTutorialLevel
{
    /// <summary>The places at which guests sit when the step begins.</summary>
    public List<int> CusID { get; set; } = [];

    /// <summary>The dishes that are on the plates then.</summary>
    public List<int> FoodInit { get; set; } = [];

    public int ShowConverstion { get; set; }

    public string keyI2 { get; set; } = "";

    public int DontMoveCus { get; set; }

    /// <summary>1 in a first step: the lesson doesn't begin with the level, but when guests get impatient.</summary>
    public int pauseTimeWaitCus { get; set; }

    public float WaitNextStep { get; set; }

    public List<float> converPos { get; set; } = [];

    public int EnumTarget { get; set; }

    public int PosTarget1 { get; set; }

    public int PosTarget2 { get; set; }

    public int ShowHand { get; set; }

    public int idClick { get; set; }

    public int numAction { get; set; }

    public int isFinish { get; set; }

    public int isShowBlur { get; set; } = 1;
}
