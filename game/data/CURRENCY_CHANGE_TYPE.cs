namespace Talmoria;

/// <summary>Why something in the wallet changes.</summary>
public enum CURRENCY_CHANGE_TYPE { PURCHASE, EARNED, SPENT, EMAIL_GIFT, EMAIL_FORCESET }
