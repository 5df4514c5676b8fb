#pragma once
#include "runtime/object/Enum.h"

// The older windows, which are opened by name: UIBase::LoadWindow(ToText(WindowName::Settings))
ENUM(WindowName, Pause, Lost, Win, Information, Settings, Exit, Languages, Rate, DailyReward, Achievements, SignOut,
     PrivacyPreferences, PVPGameEnd, PVPPause, WheelFortune, Gift, OffNotifications, GoToShop, PlayGamesSignOut,
     LoadGame, SaveGame, PlayGamesSignIn, LoadDLC, StarterPack, SpecialOffer, LostContinue, SpecialOfferNoAds,
     BigPromoWindow, ItemOpenedWindow, PlayGamesError, DailyRewardCalendar, NotificationRequest, RateUs_0, RateUs_1,
     FacebookReward, BonusLevels, InfoCommunity, PlayerTasks, Reward, BonusIAPOpenedWindow, BonusIAPReceive,
     PaywallIAPPropose, SpecialPackIAPPropose, HelperAiming, SecretLevelCardCounterPanel, PaywallAdIAPPropose,
     GameEventsWin, GameEventsLost, ChristmasPresentsWindow, ChristmasHelpWindow, Authorization, BattlePassStair,
     BattlePassWindow, BattlePassStairsBoosterPurchase, BattlePassPurchaseWindow, BattlePassRewardWindow, RewardWindow,
     SpecialPackIAPProposeNew)
