namespace Talmoria.Gallery;

/// <summary>The popups of the decoration over their area.</summary>
internal static class DecorationExamples
{
    [Example(typeof(MissionController), "First missions")]
    private static void First(GameObject popup) => Stand(popup, 1, 0);

    [Example(typeof(MissionController), "A mission begins")]
    private static void Begin(GameObject popup)
    {
        Stand(popup, 1, 0);
        DataManager.GetInstance().m_DataCurrency.TotalCard = 5;
        popup.SetActive(true);
        popup.Get<MissionController>()!.lstItemmissionClone[0].ClickDoit();
    }

    [Example(typeof(MissionController), "Letters")]
    private static void Letters(GameObject popup)
    {
        Stand(popup, 1, 0);
        popup.SetActive(true);
        popup.GetInChildren<TabBar>()!.TabAt(1).Get<Button>()!.Click?.Invoke();
    }

    [Example(typeof(MissionController), "Gift, one mission left")]
    private static void Gift(GameObject popup) => Stand(popup, 1, 0.16f, 3);

    [Example(typeof(MissionController), "Second area")]
    private static void Second(GameObject popup) => Stand(popup, 2, 0.5f, 3);

    [Example(typeof(MissionController), "All built")]
    private static void Complete(GameObject popup) => Stand(popup, 1, 1, 7);

    [Example(typeof(SelectOptionController), "Not built")]
    private static void Plan(GameObject popup) => Stand(popup, 1, 0);

    [Example(typeof(SelectOptionController), "Chosen")]
    private static void Build(GameObject popup)
    {
        Stand(popup, 1, 0);
        ConnectDB.LoadDataGame();
        DataManager.GetInstance().m_DataCurrency.TotalCard = 9;
        popup.SetActive(true);
        popup.Get<SelectOptionController>()!.ChooseOption();
    }

    [Example(typeof(SelectOptionController), "At the lower edge")]
    private static void Edge(GameObject popup)
    {
        SelectOptionController.IDMission = 4;
        Stand(popup, 1, 0.2f);
        DecorateController.Instance!.ObjectOf(4).GameObject.SetActive(true);
    }

    [Example(typeof(SelectOptionController), "Change a look")]
    private static void Look(GameObject popup) => Stand(popup, 1, 0.5f);

    [Example(typeof(CongratDecorate), "Second area")]
    private static void End(GameObject popup) => Stand(popup, 2, 1);

    private static void Stand(GameObject popup, int area, float part, int counted = 0)
    {
        DecorationExhibit.Build(area, part, 1);
        DecorateScene.BuildArea(popup.Parent!.Parent!.Find("Stage")!, area);
        DecorateController.Instance!.ObjectOf(1).GameObject.SetActive(true);
        for (var i = 0; i < counted; i++) DecorateController.Instance!.PlusProcessMSB();
    }
}
