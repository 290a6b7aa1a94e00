namespace Talmoria.Engine;

/// <summary>A line in which the player writes. It has the keyboard from a click on it, or since a window has offered it, until Enter, Escape or a press elsewhere.</summary>
public sealed class InputField : Graphic, IPressTarget, IDragTarget
{
    private const float CaretWidth = 2;
    private const float UnderlineHeight = 2;
    private const double BlinkTime = 0.5;

    private static readonly Color SelectionColor = new(0.35f, 0.6f, 1, 0.45f);
    private static Instance<InputField> focused;

    [NotCloned] private readonly TextEntry entry = new();
    [NotCloned] private double caretMoved;
    [NotCloned] private float? labelRest;
    [NotCloned] private string composing = "";
    [NotCloned] private bool isUsed;

    private string text = "";

    /// <summary>The field that has the keyboard.</summary>
    public static InputField? Focused => focused.Value;

    /// <summary>Shows the text; a child of this object.</summary>
    public ITextLine? Label { get; set; }

    /// <summary>Is shown while the field is empty.</summary>
    public GameObject? Placeholder { get; set; }

    /// <summary>The longest text in UTF-16 units; 0 sets no limit.</summary>
    public int MaxLength { get; set; }

    public bool Interactable { get; set; } = true;

    public Color CaretColor { get; set; } = Color.Black;

    /// <summary>Receives the text after every change.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Receives the text when the player has stopped writing, for whatever reason.</summary>
    public Action<string>? EndEdit { get; set; }

    /// <summary>Receives the text when the player has pressed Enter, before <see cref="EndEdit"/>.</summary>
    public Action<string>? Submitted { get; set; }

    public bool IsFocused => ReferenceEquals(Focused, this);

    /// <summary>Whether the player has clicked or written where the keyboard is. A field that a window has only offered leaves Escape to the window.</summary>
    internal static bool TakesEscape => Focused is { isUsed: true };

    public string Text
    {
        get => text;
        set
        {
            if (value == text) return;
            entry.Set(value);
            TakeOver();
        }
    }

    /// <summary>Where the caret stands in the window, in pixels: an input method opens its list there.</summary>
    internal (int X, int Y, int Width, int Height) CaretPlace
    {
        get
        {
            var (low, high) = (GameObject.Rect.Y, GameObject.Rect.Top);
            var x = Label is { } label ? PlaceOf(label, ShownCaret) : GameObject.Rect.X;
            var (top, bottom) = (Screen.ToPixel(GameObject.ToCanvas(new Vector2(x, high))), Screen.ToPixel(GameObject.ToCanvas(new Vector2(x, low))));
            return ((int)top.X, (int)top.Y, 1, (int)(bottom.Y - top.Y));
        }
    }

    // The right Alt key, which some systems report together with Control, writes letters.
    private static bool IsCommanding =>
        (Keys.IsHeld(Key.LeftControl) || Keys.IsHeld(Key.RightControl)) && !Keys.IsHeld(Key.RightAlt)
        || OperatingSystem.IsMacOS() && (Keys.IsHeld(Key.LeftWindows) || Keys.IsHeld(Key.RightWindows));

    // A word that is being chosen stands in place of the selection, with the caret behind it.
    private int ShownCaret => composing.Length > 0 ? entry.SelectionStart + composing.Length : entry.Caret;

    [OnGameStart]
    private static void Reset() => focused = default;

    /// <summary>Gives the keyboard to this field, with the caret behind the text.</summary>
    public void Focus()
    {
        // A window that opens asks for it before the field has woken.
        if (IsFocused || !Enabled || !GameObject.ActiveInHierarchy || !Interactable) return;
        Focused?.Unfocus();
        entry.Set(text);
        focused.Set(this);
        isUsed = false;
        caretMoved = Clock.UnscaledTime;
    }

    /// <summary>Ends the writing.</summary>
    public void Unfocus()
    {
        if (!IsFocused) return;
        focused.Clear(this);
        Keys.Compose("");
        Compose("");
        entry.MoveTo(0, false);
        KeepCaretInSight();
        Listeners.Call(EndEdit, text, this);
    }

    /// <summary>Selects the whole text for a player who wants to write, so that the next letter replaces it.</summary>
    public void SelectAll()
    {
        Focus();
        isUsed = true;
        entry.SelectAll();
    }

    protected internal override void Draw(Painter painter)
    {
        if (!IsFocused || Label is not { } label) return;
        if (composing.Length > 0) DrawBox(painter, label, PlaceOf(label, entry.SelectionStart), PlaceOf(label, ShownCaret), CaretColor, UnderlineHeight);
        else if (entry.SelectionStart < entry.SelectionEnd) DrawBox(painter, label, PlaceOf(label, entry.SelectionStart), PlaceOf(label, entry.SelectionEnd), SelectionColor);
        if ((Clock.UnscaledTime - caretMoved) % (2 * BlinkTime) >= BlinkTime) return;
        var caret = PlaceOf(label, ShownCaret);
        DrawBox(painter, label, caret - CaretWidth / 2, caret + CaretWidth / 2, CaretColor);
    }

    /// <summary>Ends the writing when the player presses anything else.</summary>
    internal static void PointerWentDown(GameObject? touched)
    {
        if (Focused is { } field && touched?.IsBelow(field.GameObject) != true) field.Unfocus();
    }

    void IPressTarget.PointerDown(Vector2 point)
    {
        if (!Interactable || !PointerRouter.IsAnswering(GameObject)) return;
        Focus();
        isUsed = true;
        MoveCaret(point, Keys.IsHeld(Key.LeftShift) || Keys.IsHeld(Key.RightShift));
    }

    void IPressTarget.PointerUp(Vector2 point, bool isClick) { }

    void IDragTarget.DragMayBegin() { }

    bool IDragTarget.BeginDrag(Vector2 point, Vector2 movement) => IsFocused && Math.Abs(movement.X) > Math.Abs(movement.Y);

    void IDragTarget.Drag(Vector2 point, Vector2 movement) => MoveCaret(point, true);

    void IDragTarget.EndDrag(Vector2 point) { }

    protected override void OnWake()
    {
        GameObject.GetOrAdd<Clip>();
        if (Label is { } label)
        {
            label.ReadsTags = false;
            label.Wraps = false;
        }
        entry.Set(text);
        ShowText();
    }

    protected override void OnDisable() => Unfocus();

    internal static void StepFocused()
    {
        if (Focused is not { } field) return;
        field.isUsed |= Keys.IsWriting || Keys.Composing.Length > 0;
        field.TakeKeys();
        Keys.Swallow();
    }

    // Where a letter begins, in the field's own space.
    private float PlaceOf(ITextLine label, int letter) => GameObject.ToLocal(label.GameObject.ToCanvas(new Vector2(label.CaretAt(letter), 0))).X;

    private void DrawBox(Painter painter, ITextLine label, float left, float right, Color color, float height = float.MaxValue)
    {
        var rect = GameObject.Rect;
        (left, right) = (Math.Clamp(Math.Min(left, right), rect.X, rect.Right), Math.Clamp(Math.Max(left, right), rect.X, rect.Right));
        painter.Draw(Painter.White, GameObject.World, new Rect(left, rect.Center.Y - label.LineHeight / 2, right - left, Math.Min(height, label.LineHeight)), color);
    }

    private void TakeKeys()
    {
        var before = (entry.Caret, entry.Anchor);
        var select = Keys.IsHeld(Key.LeftShift) || Keys.IsHeld(Key.RightShift);
        var control = IsCommanding;
        entry.MaxLength = MaxLength;
        if (Keys.Composing != composing) Compose(Keys.Composing);
        // Until a word is chosen, all keys belong to the input method.
        if (composing.Length > 0 && Keys.Typed.IsEmpty) return;
        // What is typed in the same frame replaces what was selected.
        if (control && Keys.IsPressed(Key.A)) entry.SelectAll();
        if (!Keys.Typed.IsEmpty) entry.Insert(Keys.Typed);
        if (Keys.IsStruck(Key.Back)) entry.Delete(-1, control);
        if (Keys.IsStruck(Key.Delete)) entry.Delete(1, control);
        if (Keys.IsStruck(Key.Left)) Move(-1);
        if (Keys.IsStruck(Key.Right)) Move(1);
        if (Keys.IsStruck(Key.Home)) entry.MoveTo(0, select);
        if (Keys.IsStruck(Key.End)) entry.MoveTo(text.Length, select);
        if (control) TakeCommand();
        if (entry.Text != text) TakeOver();
        else if (before != (entry.Caret, entry.Anchor)) ShowCaret();
        if (Keys.IsPressed(Key.Enter))
        {
            Listeners.Call(Submitted, text, this);
            Unfocus();
        }
        else if (Keys.IsPressed(Key.Escape))
        {
            Unfocus();
        }

        void Move(int direction)
        {
            if (control) entry.MoveByWord(direction, select);
            else entry.Move(direction, select);
        }
    }

    private void TakeCommand()
    {
        if (Keys.IsStruck(Key.V)) entry.Insert(Clipboard.Text);
        if (!Keys.IsPressed(Key.C) && !Keys.IsPressed(Key.X) || entry.Caret == entry.Anchor) return;
        Clipboard.Text = entry.SelectedText;
        if (Keys.IsPressed(Key.X)) entry.Delete(1);
    }

    private void TakeOver()
    {
        text = entry.Text;
        ShowText();
        Listeners.Call(Changed, text, this);
    }

    private void Compose(string word)
    {
        if (word == composing) return;
        composing = word;
        ShowText();
    }

    private void ShowText()
    {
        var shown = composing.Length == 0 ? text : text.Remove(entry.SelectionStart, entry.SelectionEnd - entry.SelectionStart).Insert(entry.SelectionStart, composing);
        if (Label is { } label) label.Text = shown;
        Placeholder?.SetActive(shown.Length == 0);
        ShowCaret();
    }

    private void ShowCaret()
    {
        caretMoved = Clock.UnscaledTime;
        KeepCaretInSight();
    }

    private void MoveCaret(Vector2 point, bool select)
    {
        if (Label is not { } label) return;
        entry.MoveTo(label.LetterAt(label.GameObject.ToLocal(point).X), select);
        ShowCaret();
    }

    // A text that is longer than the field moves sideways with the caret.
    private void KeepCaretInSight()
    {
        if (Label is not { } label || GameObject == null) return;
        var rect = GameObject.Rect;
        var shown = label.GameObject;
        labelRest ??= shown.AnchoredPosition.X;
        var moved = shown.AnchoredPosition.X - labelRest.Value;
        var left = rect.X + CaretWidth - PlaceOf(label, 0) + moved;
        var right = rect.Right - CaretWidth - PlaceOf(label, text.Length) + moved;
        var caret = PlaceOf(label, ShownCaret) - moved;
        moved = Math.Clamp(moved, Math.Min(0, right), Math.Max(0, left));
        moved = Math.Clamp(moved, rect.X + CaretWidth - caret, Math.Max(rect.X + CaretWidth, rect.Right - CaretWidth) - caret);
        shown.AnchoredPosition = new Vector2(labelRest.Value + moved, shown.AnchoredPosition.Y);
    }
}
