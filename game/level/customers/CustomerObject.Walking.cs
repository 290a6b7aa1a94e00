namespace Talmoria;

// How a guest walks: straight along the counter, or from the street from place to place of the grid.
public sealed partial class CustomerObject
{
    private const float StepTime = 0.25f;
    private const int LastNodeInside = 199;

    /// <summary>On very wide screens guests come into sight and leave it within this way.</summary>
    private const float FadeWay = 70;

    /// <summary>Whoever leaves passes behind those who come, and these behind the guests at the counter.</summary>
    private const float SizeBehind = 0.8f;
    private const float ArrivingDepth = 0.5f;
    private const float StepForwardWay = 90;
    private const float PaceBehind = 1.6f;
    private const float PersonWidth = 170;

    /// <summary>Whoever leaves hungry stamps.</summary>
    private const float StampHeight = 22;
    private const float StampWay = 66;

    /// <summary>So the heads of those behind stay nearly as high as the others, as they are seen from the same height.</summary>
    private const float HeightBehind = 45;

    private static readonly int[] UsualDoors = [204, 215];
    private static readonly int[] DoorsRes1 = [206, 213];
    private static readonly int[] DoorsRes6 = [205, 214];

    /// <summary>Where the guest has begun.</summary>
    public Vector2 PosOrigin;

    /// <summary>The next place of the grid.</summary>
    public Vector2 WalkData;

    public int[] LstPositionMove = [];
    public int indexPos;
    public int currentPos;
    public int nextPos;

    /// <summary>Along the counter the chosen place; outdoors the number of the way.</summary>
    public int CurrentIndexTouch;

    public bool IsMoving;

    /// <summary>Walks straight to <see cref="walkPos"/>.</summary>
    public bool isCusMove;

    public Vector2 walkPos;

    private Direction direction;
    private Tween tweenStep;
    private Tween tweenSCaleCus;

    private enum Direction { None, Up, Right, Left, Down }

    public void MoveCustomer()
    {
        IsMoving = true;
        if (IsOutdoor)
        {
            GenerateListPosition();
            ActionMove();
            return;
        }
        isCusMove = true;
        AnimationPlay("walk", true, 1, true);
    }

    /// <summary>Leaves out the beginning of a straight way that takes longer than some seconds.</summary>
    public void ArriveIn(float seconds)
    {
        var (way, longest) = (GameObject.LocalPosition - walkPos, Common.SpeedCusOut * seconds);
        if (isCusMove && way.Length() > longest) GameObject.LocalPosition = walkPos + Vector2.Normalize(way) * longest;
    }

    public void GenerateListPosition()
    {
        var ways = MoveTarget switch
        {
            Target.START => GameSetting.IDRestaurant switch
            {
                1 => Common.Donut_LstPositionStart_Res1,
                6 => Common.Donut_LstPositionStart_Res6,
                _ => Common.Donut_LstPositionStart,
            },
            Target.GOTOBAR => GameSetting.IDRestaurant switch
            {
                1 => Common.Donut_LstTypeCus0TakeABar_Res1,
                6 => Common.Donut_LstTypeCus0TakeABar_Res6,
                _ => Common.Donut_LstTypeCus0TakeABar,
            },
            _ => null,
        };
        if (ways != null) LstPositionMove = ways[CurrentIndexTouch];
    }

    public void ActionMove()
    {
        CheckDirection();
        if (indexPos == -1)
        {
            IsMoving = false;
            CheckTargetAction();
            return;
        }
        WalkData = NextPos();
        StartActionMoveCustomer();
    }

    public void CheckDirection()
    {
        if (++indexPos >= LstPositionMove.Length)
        {
            indexPos = -1;
            return;
        }
        nextPos = LstPositionMove[indexPos];
        if (Doors.Contains(nextPos)) StartRoutine(DelayScaleCus(0.3f));
        Turn(nextPos > currentPos
            ? nextPos - Common.sizeMapX >= currentPos ? Direction.Up : Direction.Right
            : currentPos < nextPos + Common.sizeMapX ? Direction.Left : Direction.Down);
        currentPos = nextPos;
        if (currentPos <= LastNodeInside) SetLayerMeshRender("Player1", 0);
    }

    public Vector2 NextPos() => Map.Instance.LstNodePostion[LstPositionMove[indexPos]];

    /// <summary>Takes one step; while the level is paused the guest stays where the last step has ended.</summary>
    public void StartActionMoveCustomer()
    {
        if (GameSetting.isOnPause || tweenStep.IsPlaying) return;
        tweenStep = GameObject.TweenLocalPosition(WalkData, StepTime).Ease(Ease.Linear).OnDone(() =>
        {
            tweenStep = default;
            if (isActive) ActionMove();
        });
    }

    /// <summary>Stands one column before the beginning of the way.</summary>
    public void InitPostion() => GameObject.LocalPosition = PosOrigin - new Vector2(Common.sizeWidth, 0);

    protected override void OnFrame()
    {
        if (GameSetting.isOnPause && GameSetting.LstCustomerCreate.Contains(this))
        {
            tweenSCaleCus.Pause();
            return;
        }
        tweenSCaleCus.Resume();
        if (!isCusMove) return;
        Fade();
        var way = walkPos - GameObject.LocalPosition;
        if (!isLeave) StandBack(ArrivingDepth * Math.Min(1, way.Length() / StepForwardWay));
        else if (IsStarved) Stamp();
        var step = Common.SpeedCusOut * Clock.Delta * PaceAmongOthers();
        if (way.Length() > step)
        {
            GameObject.LocalPosition += Vector2.Normalize(way) * step;
            return;
        }
        GameObject.LocalPosition = walkPos;
        isCusMove = IsMoving = false;
        CheckTargetAction();
    }

    private void Fade() => fade.Alpha = Math.Clamp((Common.posEndRight.X - Math.Abs(GameObject.LocalPosition.X)) / FadeWay, 0, 1);

    // From 0, at the counter, to 1, behind everybody.
    private void StandBack(float depth)
    {
        GameObject.LocalScale = new Vector2(1 - (1 - SizeBehind) * depth);
        ObjBG.LocalPosition = FigurePlace + new Vector2(0, HeightBehind * depth);
    }

    private void Stamp() =>
        ObjSkeleton.GameObject.LocalPosition = new Vector2(0, StandingHeight + StampHeight * MathF.Abs(MathF.Sin(MathF.PI * GameObject.LocalPosition.X / StampWay)));

    // Whoever is hidden behind somebody hurries past. Nobody steps into a place where somebody still stands.
    private float PaceAmongOthers()
    {
        var (x, pace) = (GameObject.LocalPosition.X, 1f);
        foreach (var other in GameSetting.LstCustomerCreate)
        {
            if (other == this || other.isCusMove) continue;
            var place = other.GameObject.LocalPosition.X;
            if (!isLeave && other.isLeave && place == walkPos.X && Math.Abs(x - place) < PersonWidth) return 0;
            if (x > place + FromLeft && x < place + ToRight) pace = PaceBehind;
        }
        return pace;
    }

    private static int[] Doors => GameSetting.IDRestaurant switch { 1 => DoorsRes1, 6 => DoorsRes6, _ => UsualDoors };

    private void Turn(Direction next)
    {
        if (direction == next) return;
        direction = next;
        if (next != Direction.Down) Look(next == Direction.Right);
        AnimationPlay("walk", true, 1, true);
    }

    // Through the door: the guest goes on to the place that was kept.
    private void SetPosMoveTarget()
    {
        CurrentIndexTouch = IndexLine;
        MoveTarget = Target.GOTOBAR;
        MoveCustomer();
    }

    private IEnumerator<Wait> DelayScaleCus(float timeDelay)
    {
        yield return Wait.Seconds(timeDelay);
        tweenSCaleCus = GameObject.TweenScale(1, Common.TimeWalkCus * 3).Ease(Ease.Linear);
    }
}
