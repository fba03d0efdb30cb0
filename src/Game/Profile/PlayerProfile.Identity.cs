namespace Kerbstorm;

/// <summary>Who the player is.</summary>
public static partial class PlayerProfile
{
    /// <summary>The key of the chosen language, whichever it is.</summary>
    public const string language = "English";
    const string AcceptedNameKey = "IsNameSuccesfullyChangedAtPlayfab";

    public static event Action? OnNickNameChanged, OnFlagChange, OnRibbonValuesChanged, OnNoAdsStateChanged;

    /// <summary>The name as it is known online: a random beginning, so that names need not be unique, then the chosen name.</summary>
    public static string NickName
    {
        get
        {
            if (!Preferences.Has(C.NICKNAME))
                SaveSystem.SetString(C.NICKNAME, "Player");
            return Preferences.Text(C.NICKNAME);
        }
        set
        {
            if (string.IsNullOrEmpty(value))
                return;
            SaveSystem.SetString(C.NICKNAME, value);
            OnNickNameChanged?.Invoke();
            OnRibbonValuesChanged?.Invoke();
        }
    }

    public static string NickNameWithId { get => NickName; set => NickName = value; }

    /// <summary>The name as it is shown.</summary>
    public static string RealName => GameData.GetDisplayName(NickName);

    public static void SetNickNameWithId(string name) => NickName = Guid.NewGuid().ToString()[..GameData.NamePrefixLength] + name;

    /// <summary>Country code in small letters.</summary>
    public static string FlagName
    {
        get
        {
            if (!Preferences.Has(C.FLAGNAME))
            {
                SaveSystem.SetString(C.FLAGNAME, "us");
                OnFlagChange?.Invoke();
            }
            return Preferences.Text(C.FLAGNAME);
        }
        set
        {
            if (string.IsNullOrEmpty(value))
            {
                LogHelper.LogWarning("PLAYER PROFILE NULL OR EMPTY FlagName");
                return;
            }
            SaveSystem.SetString(C.FLAGNAME, value);
            OnFlagChange?.Invoke();
            OnRibbonValuesChanged?.Invoke();
        }
    }

    /// <summary>By its English name; empty before the first start has chosen one.</summary>
    public static string Language { get => Preferences.Text(language); set => Preferences.Set(language, value); }

    public static bool IsNameChanged { get => IsYes(C.IsNameChanged, true); set => SetYes(C.IsNameChanged, value); }
    public static bool ShowChangeName { get => IsYes(C.ShowChangeName); set => SetYes(C.ShowChangeName, value); }

    /// <summary>The online service accepted the name.</summary>
    public static bool IsNameSuccesfullChangedOnPlayfab { get => IsOne(AcceptedNameKey); set => Preferences.Set(AcceptedNameKey, value); }

    public static void DenyGoogleId(bool v) => Preferences.Set(C.DenyGoogleIdEnter, v);
    public static bool IsDenyGoogleId() => IsOne(C.DenyGoogleIdEnter, true);
    /// <param name="denyAppleIdEnter">Not used: there is one key.</param>
    public static void DenyAppleId(string denyAppleIdEnter, bool v) => Preferences.Set(C.DenyAppleIdEnter, v);
    public static bool IsDenyAppleId() => IsOne(C.DenyAppleIdEnter, true);

    /// <summary>While set, the saved copy is left as it is: it is being replaced, or that has failed.</summary>
    public static bool IsOverrideDatas { get => IsOne(C.IsOverrideDatas); set => Preferences.Set(C.IsOverrideDatas, value); }

    /// <summary>Nobody is shown adverts between races, whatever is stored.</summary>
    public static bool NOADS
    {
        get => true;
        set
        {
            Set(C.NoAdsConstant, value);
            OnNoAdsStateChanged?.Invoke();
        }
    }

    public static string GetVipCycle
    {
        get => Preferences.Text(C.VipCycleNumberConstant, Clock.Write(Clock.Now));
        set => SaveSystem.SetString(C.VipCycleNumberConstant, value);
    }

    public static string GetLastVipDate
    {
        get => Preferences.Text(C.VipCycleDate, Clock.Write(Clock.Now));
        set => SaveSystem.SetString(C.VipCycleDate, value);
    }

    public static bool IsAnyConsumbalePurchased
    {
        get => IsOne(C.AnyConsumablePurchased);
        set => Set(C.AnyConsumablePurchased, value);
    }
}
