namespace Talmoria;

/// <summary>What an effect is for.</summary>
public enum EffectKind { Complete, ComboBonus1, ComboBonus2, PerfectCombo, Heart, BonusPoint, CollectGold, CollectGem }
