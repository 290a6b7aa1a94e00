using Talmoria.GameServer;

namespace Talmoria;

// The accounts of the social network, which bring a save back on any device. Who plays changes in one frame, when the server has answered, or not at all.
public sealed partial class APIServerManager
{
    /// <summary>So many are worth no account.</summary>
    private const int FirstLevels = 3;

    private static DataSocial Social => DataManager.GetInstance().m_DataSocial;

    /// <summary>
    /// Signs in: with a code to the account of another device, else to a known one of this machine, to a new one where it is empty, and to that of this save where there is none.
    /// It is done once the server has answered: by then it is known whether another save waits to be taken.
    /// </summary>
    public void LoginByFacebook(Action<SignInResult>? done = null, string code = "", string? account = null) => AccountChange.Begin(change => SignIn(change, code, account), result =>
    {
        if (result != SignInResult.Done) GoOnAsBefore();
        // The question for a save waits until nothing is open, and the hub would only show the former player's friends.
        else if (IsChooseData) UISocialHandle.instance?.Hide();
        done?.Invoke(result);
        // Nobody begins a level before the question.
        if (IsChooseData && MapCourse.HasTurn) InvokeDoChooseData();
    });

    /// <summary>Leaves the account: everything is pushed first, then this device begins anew with a player of its own.</summary>
    public void DoLogOut(Action<bool>? done = null) => AccountChange.Begin(LogOut, result =>
    {
        if (result != SignInResult.Done) GoOnAsBefore();
        done?.Invoke(result == SignInResult.Done);
    });

    private IEnumerator<Wait> SignIn(AccountChange change, string code, string? account)
    {
        StopSyncAfterSeconds();
        // What is under way belongs to the player of now, and on the title the server of this machine may still be starting.
        yield return Wait.Until(() => !isPushing && GameSetting.ServerAddress.Length > 0);
        // A game whose account the server has lost is still that player's.
        if (code.Length == 0 && string.IsNullOrEmpty(account) && Social.fbId.Length > 0) account = Social.fbId;
        SocialPlayer? player = null;
        Find(found => player = found, code, account);
        yield return Wait.Until(() => player != null);
        var isWorthAccount = GameData.OnGetLevel(1) > FirstLevels || Social.fbId.Length > 0;
        if (player!.Id == Social.fbId || code.Length > 0 && !isWorthAccount && !DataSyncUtils.IsAside(player.Id))
        {
            yield return Wait.For(change.StartRoutine(Enter(change, player)));
        }
        else
        {
            if (isWorthAccount)
            {
                // Nothing else would lead back to a game without an account, and who goes on elsewhere finds everything.
                SocialPlayer? own = null;
                Find(found => own = found, "", Social.fbId);
                yield return Wait.Until(() => own != null);
                yield return Wait.For(change.StartRoutine(Enter(change, own!)));
                yield return Wait.For(change.StartRoutine(PushAll(change)));
            }
            yield return Wait.For(change.StartRoutine(Enter(change, player, player.Id)));
        }
        change.End(SignInResult.Done);

        void Find(Action<SocialPlayer> found, string code, string? account) => Services.SocialNetwork.SignIn((result, answer) =>
        {
            if (answer == null)
            {
                change.End(result);
                return;
            }
            if (code.Length == 0 && answer.Id != account) NoteAccount(account ?? "", answer.Id);
            found(answer);
        }, code, account);
    }

    // The network has made a new account, for the present game or for one that was left here. Nothing else leads from it to that game where the login that follows has no answer.
    private static void NoteAccount(string former, string id)
    {
        if (former != Social.fbId) DataSyncUtils.HandOn(former, id);
        else if (!DataSyncUtils.IsAside(id)) Social.fbId = id;
        StoredSettings.Save();
    }

    // Lets the server know who plays from now on; with the game that this player has left here, in place of the present one.
    private IEnumerator<Wait> Enter(AccountChange change, SocialPlayer player, string? left = null)
    {
        APIResultBase? reply = null;
        LogInAs(player, left, found => reply = found, () => change.End(SignInResult.NoAnswer));
        yield return Wait.Until(() => reply != null);
        if (!IsLoggedIn(reply!))
        {
            change.End(SignInResult.NoAnswer);
            yield break;
        }
        EventManager.RaiseBeforeLoginEvent();
        // Whose game goes on from that very save is the same player, and the newest of the two stays.
        if (left != null && (DataSyncUtils.IsAside(left) || !DataSyncUtils.IsRelated(reply!.Text("all_data")))) ChangePlayer(left);
        (Social.fbId, Social.fbName, Social.fbToken, Social.fbAvatarUrl) = (player.Id, player.Name, player.Token, player.PictureAddress);
        Welcome(reply!, 1);
        CheckSendFriendDataToServer();
        // A game that ends now would know nothing of the account.
        StoredSettings.Save();
    }

    private IEnumerator<Wait> LogOut(AccountChange change)
    {
        StopSyncAfterSeconds();
        yield return Wait.For(change.StartRoutine(PushAll(change)));
        if (HasMore() && !hasAgreed)
        {
            // Where this save stays without a question, the server has yet to take it.
            InvokeDoChooseData();
            if (!IsChooseData) yield return Wait.For(change.StartRoutine(PushAll(change)));
        }
        // Another save that has all of this one comes with the next sign-in.
        if (!IsChooseData || DataLoginUtils.SyncLoginType == 1 && !HasMore()) ChangePlayer(null);
        change.End(IsChooseData ? SignInResult.Refused : SignInResult.Done);

        bool HasMore() => other is { } found && DataSyncUtils.CompareWith(found.All) is Descent.Later or Descent.Apart;
    }

    // Also what comes up while the server is slow to answer. It stays here where another save waits to be chosen.
    private IEnumerator<Wait> PushAll(AccountChange change)
    {
        do
        {
            yield return Wait.Until(() => !isPushing);
            bool? isSafe = null;
            Push(answer => isSafe = answer);
            yield return Wait.Until(() => isSafe != null);
            // Where changes weren't enough, the whole save is on its way. Before the server has answered the login, it lies with the player of this device, to whom nothing leads back.
            if ((isSafe == true || isPushing) && DataLoginUtils.SyncLoginType == 1) continue;
            if (!IsChooseData) change.End(SignInResult.NoAnswer);
            yield break;
        }
        while (isPushing || DataSyncUtils.HasPlayed());
    }

    // The game of who has played makes way for what the next player has left here, else for a new one.
    private void ChangePlayer(string? next)
    {
        players++;
        logins++;
        isLogin = isCallLogin = false;
        other = null;
        Services.SocialNetwork.SignOut();
        StoredSettings.SetInt(FriendCount, 0);
        DataSyncUtils.PutAside(DataLoginUtils.SyncLoginType == 1 ? Social.fbId : "");
        DataSyncUtils.ClearSyncDatas();
        DataLoginUtils.Forget();
        if (next != null) DataSyncUtils.TakeBack(next);
        GameStart.ForgetPlayer();
        DataSyncUtils.ReloadGameDatas();
        // Without the key a game that ends before this is written would only have lost its account.
        StoredSettings.Save();
        Social.fbToken = "";
        EventManager.RaiseLogoutEvent();
        if (DataController.Instance == null) LoadingNew.LoadingData(0);
    }

    // Whatever is answered now comes too late.
    private void GoOnAsBefore()
    {
        if (AccountChange.IsUnderWay) return;
        logins++;
        if (isLogin) DoSyncAfterSeconds();
        else DoRetryLogin();
    }
}
