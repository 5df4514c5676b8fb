#pragma once
#include <variant>

#include "runtime/object/Component.h"

enum class CharacterBodyRegion : int;
enum class LeaderboardType : int;

// Tells the developers of what went wrong on a player's device. The component adds all errors that others log.
// The hooks below it mark moments of the game; nothing is recorded of them.
class GameMessages : public Component {
  FIELDS(GameMessages, Component)

 public:
  using EventArgs = std::vector<std::pair<std::string, std::variant<std::string, int, float, bool>>>;  // in order

  static constexpr const char* sceneNameParam = "Scene_name";
  static constexpr const char* levelIndexParam = "Level_index";
  static constexpr const char* killsAmountParam = "Killed";
  static constexpr const char* errorTextParam = "Error_text";

  // Neither a warning nor an error: nothing is told.
  static void SendMessage(const std::string& message, bool isWarning, bool isError);
  static void Warn(const std::string& message) { SendMessage(message, true, false); }
  static void Report(const std::string& message) { SendMessage(message, false, true); }

  void HandleLog(const std::string& logString);

  void OnEnabled() override;
  void OnDisabled() override;

  // Menus, settings and rewards
  static void MenuFirstClick(const std::string& /*buttonName*/) {}
  static void AimEnabled() {}
  static void OnControlHandChanged(int /*newState*/) {}
  static void OnControlInversionChanged(int /*newState*/) {}
  static void OnMinimizeAndShowApplicationManyTimes(int /*times*/) {}
  static void RatePressed() {}
  static void GoToShop(const std::string& /*origin*/) {}
  static void DonationPanelOpened() {}
  static void SharePressed(const std::string& /*origin*/) {}
  static void WinWindowCoinDetailsOpened() {}
  static void PauseToMainMenu() {}
  static void WheelSpinSimple() {}
  static void WheelSpinGold() {}
  static void WheelSpinAds() {}
  static void NewItemMessageOpened(const std::string& /*itemName*/) {}
  static void NewItemMessageClick(const std::string& /*itemName*/) {}
  static void LocalizationError(const std::string& /*error*/) {}
  static void MathCheck(const std::string& /*result*/) {}
  static void OnAchievementOpened() {}
  static void AchievementReward(int /*moneyValue*/) {}
  static void Achievement_InfoClick(const std::string& /*achievementName*/) {}
  static void LanguageOpen() {}
  static void FirstLanguageOpen() {}
  static void LanguageClose() {}
  static void GetUserGold() {}
  static void NotificationsShowed() {}
  static void NotifiicationDecision(bool /*result*/) {}
  static void OnEnterThroughNotification(const std::string& /*notificationType*/) {}
  static void SpinTwistAfterNotification() {}
  static void OnNotificationDisabled() {}
  static void OnNotificationEnabled() {}
  static void OnMapWindCameraClick() {}

  // Promotion, sign-in and saved games
  static void PromoClosed() {}
  static void PromoOpened(const std::string& /*packageName*/) {}
  static void BigPromoClosed(const std::string& /*bundle*/) {}
  static void BigPromoOpened(const std::string& /*bundle*/) {}
  static void LeaderboardClick(const std::string& /*origin*/, LeaderboardType /*leaderboardType*/) {}
  static void PlayGamesLoginProposeShowed(const std::string& /*origin*/) {}
  static void PlayGamesLoginProposeAccepted() {}
  static void OnServiceLogin() {}
  static void SaveGameClicked() {}
  static void SaveGameConfirmed() {}
  static void LoadGameCliked() {}
  static void LoadGameConfirmed() {}
  static void ConnectionTimeout() {}

  // The shop
  static void ShopEntered() {}
  static void WeaponBought(int /*weaponIndex*/) {}
  static void WeaponUpgrade(int /*weaponIndex*/) {}
  static void ShieldBought(int /*shieldIndex*/) {}
  static void TowerBought(int /*towerIndex*/) {}
  static void TowerUpgrade(int /*towerIndex*/) {}
  static void ClothesPurchase(CharacterBodyRegion /*region*/, int /*setIndex*/) {}
  static void ProjectileBought(int /*index*/) {}
  static void GroundDefenceBought(int /*index*/) {}
  static void TowerWeaponBought(int /*index*/) {}
  static void SkillBought(int /*index*/) {}
  static void SkillUpgrade(int /*skillIndex*/) {}
  static void ShieldUpgrade(int /*shieldIndex*/) {}
  static void SpecialWeaponBought(int /*weaponIndex*/) {}
  static void SpecialWeaponUpgrade(int /*weaponIndex*/) {}
  static void SpotlightBought(int /*index*/) {}
  static void SpotlightUpgrade(int /*index*/) {}
  static void PassiveLightBought(int /*index*/) {}
  static void PassiveLightUpgrade(int /*index*/) {}
  static void PetBought(int /*index*/) {}
  static void PetUpgrade(int /*index*/) {}
  static void ShopExit() {}

  // Levels
  static void LevelLost(int /*level*/) {}
  static void LevelEndClick(const std::string& /*buttonName*/) {}
  static void LevelWin(int /*levelIndex*/, int /*starsCount*/) {}
  static void GameEventLevelWin(int /*levelIndex*/, int /*starsCount*/) {}
  static void LevelEntered() {}
  static void SceneChanged(const std::string& /*sceneName*/) {}
  static void SendLevelEndLogs(bool /*isWin*/) {}
  static void LevelContinue(bool /*state*/, bool /*withAds*/, int /*cost*/) {}
  static void SpecialWeaponGameplay(int /*slotIndex*/, const std::string& /*state*/) {}
  static void EndlessModeLost(bool /*atGameEnd*/) {}
  static void EndlessOneRewardTaken(int /*waveIndex*/) {}
  static void EndlessRewardsTaken(int /*blockRewards*/, int /*waveRewards*/) {}
  static void EndlessTicketPurchase(int /*prevCount*/, int /*ticketCount*/) {}

  // Playing against others
  static std::string GetUserId() { return ""; }
  static void MultiplayerEnd(bool /*isWin*/, const std::string& /*reason*/, int /*money*/, float /*hp*/) {}
  static void AutosaveChoice(bool /*v*/, int /*localLevel*/, int /*localMoney*/, int /*lastOpenedLevel*/,
                             int /*playerMoney*/) {}
  static void EmoteBought(const std::string& /*emoteName*/) {}
  static void MPMatchEnded() {}
  static void MpNewGame() {}
  static void OpponentSearchStarted() {}
  static void OpponentSearchEnded() {}
  static void OpponentFinded() {}
  static void StartSessionWithAI() {}

  // Adverts, purchases and offers
  static void GameLostDoubling(int /*money*/, int /*multiplier*/) {}
  static void GameWinDoubling(float /*moneyValue*/) {}
  static void BonusWindowOpened() {}
  static void ShopReward(int /*reward*/) {}
  static void DonationPurchase(const std::string& /*item*/, bool /*isWeekend*/) {}
  static void NoAdsPurchase() {}
  static void SupporterPackBought(const std::string& /*packName*/) {}
  static void SupporterPackOpened(const std::string& /*packName*/) {}
  static void OfferOpened(const std::string& /*offerName*/) {}
  static void OfferBought(const std::string& /*offerName*/) {}
  static void ShowOfferInShop(const std::string& /*offerName*/) {}
  static void OfferAd(const std::string& /*offerName*/) {}
  static void AchievementRewardAds(int /*moneyValue*/) {}
  static void NoAdsOfferBought() {}
  static void DailyRewardAds(int /*moneyValue*/) {}
  static void MultiplayerAds(int /*moneyValue*/, int /*multiplier*/) {}
  static void OnMultiplayerOpened() {}
  static void OnEndlessModeOpened() {}
  static void OnMultiplayerOpenedClick() {}
  static void OnDonationBoughtCheckDate() {}

  // Bonus levels
  static void WinBonusLevel(int /*levelIndex*/, bool /*firstWin*/, int /*starsCount*/) {}
  static std::string GetBonusLostCase() { return ""; }
  static void BonusLostCause(const std::string& /*cause*/) {}
  static void EndBonusLevel() {}

  // Accounts and small windows
  static void OnCancelLoadSavedGame(float /*timeout*/) {}
  static void OnFacebookLoginClick() {}
  static void OnFacebookInviteClick() {}
  static void OnFacebookShareClick() {}
  static void OnFacebookLogin() {}
  static void OnFacebookLogout() {}
  static void OnDailyRewardOpened() {}
  static void OnDailyRewardTaken() {}
  static void OnDailyRewardDoubled(int /*value*/) {}
  static void OnInfoSuppportClicked() {}
  static void OnInfoCommunityClicked() {}
  static void OnSocialClick(const std::string& /*socialName*/) {}
  static void OnSupportMailClick() {}
  static void OnRateWindowShowed(int /*windowType*/) {}
  static void OnRateWindowAccept(int /*windowType*/) {}
  static void OnRateWindowDiscard(int /*windowType*/) {}
  static void OnNoAdsWindowShowed(int /*windowType*/) {}
  static void OnNoAdsWindowAccept(int /*windowType*/) {}
  static void OnNoAdsWindowDiscard(int /*windowType*/) {}

  // Bundles
  static void OnBundleAllDataIsLoaded() {}
  static void OnBundleAllDataStartLoad() {}
  static void OnBundleLoadingStarted(const std::string& /*bundle*/) {}
  static void OnLocalBundleLoadingStarted(const std::string& /*bundle*/) {}
  static void OnBundleLoadingError(const std::string& /*message*/) {}
  static void OnLocalBundleLoadingError(const std::string& /*message*/) {}
  static void OnBundleLoadingEnded(const std::string& /*bundle*/) {}
  static void OnLocalBundleLoadingEnded(const std::string& /*bundle*/) {}

  // Paid offers
  static void BonusIAP_PurchaseClick(const std::string& /*purchaseType*/) {}
  static void BonusIAP_RewardReceived(const std::string& /*purchaseType*/, bool /*isIAP*/) {}
  static void BonusIAP_BonusWindow_OpenInfo(const std::string& /*purchaseType*/, bool /*chestState*/) {}
  static void BonusIAP_BonusWindow_Redirect(const std::string& /*purchaseType*/, bool /*chestState*/) {}
  static void BonusIAP_OpenedWindow_Open() {}
  static void BonusIAP_OpenedWindow_Redirect(const std::string& /*purchaseType*/) {}
  static void BonusIAP_IAPWindow_Open(const std::string& /*purchaseType*/) {}
  static void BonusIAP_IAPWindow_Redirect(const std::string& /*purchaseType*/) {}
  static void BonusIAP_DonationPanel_OpenInfo(const std::string& /*purchaseType*/) {}
  static void BonusIAP_ShopScroll_Redirect(const std::string& /*purchaseType*/) {}
  static void PaywallIAP_IAPWindow_Open(const std::string& /*paywallName*/) {}
  static void PaywallIAP_IAPWindow_BuyClick(const std::string& /*paywallName*/) {}
  static void PaywallIAP_IAPButton_Click(const std::string& /*paywallName*/) {}
  static void PaywallIAP_ReceiveReward(const std::string& /*paywallName*/) {}
  static void PaywallIAP_DayFromStart(const std::string& /*paywallName*/) {}
  static void PaywallAdIAP_IAPWindow_Open(const std::string& /*paywallName*/) {}
  static void PaywallAdIAP_IAPWindow_BuyClick(const std::string& /*paywallName*/) {}
  static void PaywallAdIAP_IAPButton_Click(const std::string& /*paywallName*/) {}
  static void PaywallAdIAP_ReceiveReward(const std::string& /*paywallName*/) {}
  static void SpecialPackIAP_IAPWindow_Open(const std::string& /*paywallName*/) {}
  static void SpecialPackIAP_IAPWindow_BuyClick(const std::string& /*paywallName*/) {}
  static void SpecialPackIAP_IAPButton_Click(const std::string& /*specialPackName*/) {}
  static void SpecialPackAP_DayFromStart(const std::string& /*specialPackName*/) {}
  static void SpecialPackIAP_ReceiveReward(const std::string& /*packName*/) {}

  // Tasks, secret levels and features
  static void PlayerTask_WindowOpen() {}
  static void PlayerTask_GetReward() {}
  static void SecretLevels_MapButtonClick() {}
  static void SecretLevels_EnterLevel() {}
  static void SecretLevels_OnLevelComplete() {}
  static bool SendAnalyticsEvent(const std::string& /*eventName*/, const EventArgs& /*args*/) { return false; }
  static void LevelUpdateLoaded(int /*updateVersion*/) {}

 private:
  void ReadSwitch();
  bool catchEngineErrors = true;
};
