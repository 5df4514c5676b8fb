#pragma once
#include "game/core/util/CoreModule.h"

namespace Model {
enum class CurrencyType : int;
}
enum class ShopPanelDataType : int;
enum class ProjectileType : int;
enum class SkillType : int;
struct StoreProduct;
enum class GroundDefenceType : int;

namespace Logic::Additional::Modules {

namespace AnalyticAdditional {
class AnalyticConsumablesStats;
}

// Hooks for metrics, which send nothing, and the names and roundings that analytics events share.
class DodIrAreZezuzuvirIrarar : public CoreModule {
  FIELDS(DodIrAreZezuzuvirIrarar, CoreModule)

 public:
  using CustomEventParams = std::vector<std::pair<std::string, std::string>>;

  static inline Ref<DodIrAreZezuzuvirIrarar> instance;

  void OnCreated() override {
    if (instance) return Destroy(Ref<Component>(this));
    instance = this;
  }

  // Fewer different values make better charts.
  static int NormalizeMoney(int money) { return money < 2501 ? money : money - money % (money < 5000 ? 5 : 10); }
  static int NormalizeScore(int score) { return score < 25000 ? score - score % 5 : 24995; }
  // What the player has equipped of a kind, such as "tower_0_3".
  static std::string GetCurrentItems(ShopPanelDataType dataType);
  static std::string IndexToString(int itemIndex, ShopPanelDataType dataType, int limit, int parentIndex = 0);

  static bool CustomEvent(const std::string& /*eventName*/, const CustomEventParams&) { return true; }
  static AnalyticAdditional::AnalyticConsumablesStats* GetConsumableStats() { return nullptr; }

  // Set-up
  static void SetGDPRState() {}
  static void SetUserLevelUpdateVersion(int /*version*/) {}
  static void SetUserLevelABTestVersion(const std::string& /*testValue*/, bool /*version*/) {}

  // Levels and modes
  static void FirstLevelComplete(int /*levelIndex*/) {}
  static void LevelStarted() {}
  static void LevelCompleted(int /*level*/, bool /*result*/, int /*stars*/, bool /*first*/) {}
  static void BonusLevelCompleted(int /*level*/, bool /*result*/, int /*stars*/, bool /*first*/) {}
  static void WinLevelCoinsDetails(int /*completedLevel*/) {}
  static void ContinueClick(int /*attempt*/, bool /*result*/, bool /*withAds*/, int /*cost*/) {}
  static void MPGameEnded(bool /*isWin*/, const std::string& /*reason*/, int /*money*/) {}
  static void SecretPuzzleEnter() {}
  static void SecretLevelEnter() {}
  static void SecretLevelComplete() {}
  static void SpecialWeaponGameplay(int /*slotIndex*/, const std::string& /*state*/) {}
  static void OnSceneChanged(const std::string& /*sceneName*/) {}

  // Skills and consumables
  static void OnSkillUse(SkillType /*skillType*/) {}
  static void SendSkillUseStatistic() {}
  static void BoosterUsed(const std::string& /*boosterName*/) {}
  static void NotEnoughToStart(const std::string& /*itemName*/) {}
  static void PrepareEndlessConsumableStats() {}
  static void PrepareTankConsumableStats() {}
  static void ResetConsumableStats() {}
  static void AddConsumableStat(ProjectileType /*projectileType*/) {}
  static void AddConsumableStat(SkillType /*skillType*/) {}
  static void AddConsumableStat(GroundDefenceType /*defenceType*/) {}
  static void EndlessConsumableStats() {}

  // Economy and purchases
  static void CurrencyEarned(Model::CurrencyType /*currencyType*/, int /*amount*/, bool /*isIap*/) {}
  static void ItemPurchased(int /*itemIndex*/, ShopPanelDataType /*dataType*/, int /*upgrade*/, int /*price*/,
                            Model::CurrencyType /*currencyType*/, int /*parentIndex*/) {}
  static void ItemPurchased(const std::string& /*itemName*/, const std::string& /*dataType*/, int /*price*/,
                            Model::CurrencyType /*currencyType*/) {}
  static void ItemPurchased(const std::string& /*emoteName*/, int /*price*/, Model::CurrencyType /*currencyType*/) {}
  static void IAPPurchase(const StoreProduct&) {}
  static void RewardTaken(const std::string& /*originPoint*/, const std::string& /*itemName*/, int /*itemCount*/) {}

  // Adverts
  static void InterstitialAdShowed() {}
  static void AdWatched(const std::string& /*origin*/, int /*value*/) {}

  // Windows
  static void FortuneSpin(const std::string& /*origin*/) {}
  static void DonationPanelOpen() {}
  static void GoldOfferWindow(const std::string& /*offerName*/, const std::string& /*state*/) {}
  static void PlayerTaskWindow(const std::string& /*state*/) {}
  static void GameRatings(const std::string& /*state*/) {}
  static void DailyCalendarWindow(const std::string& /*state*/) {}

  // Tutorials
  static void TutorialStep(const std::string& /*tutorialName*/, const std::string& /*state*/) {}
  static void NewSystemTutorialStart(const std::string& /*v*/) {}
  static void NewSystemTutorialStep(const std::string& /*tutorialName*/, const std::string& /*stepId*/) {}
  static void NewSystemTutorialEnd(const std::string& /*tutorialName*/) {}
  static void NewSystemTutorialCancel(const std::string& /*v*/) {}
};

}  // namespace Logic::Additional::Modules
