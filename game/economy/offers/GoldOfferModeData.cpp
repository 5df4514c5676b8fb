/*
 * Chooses one discounted offer for a mode of play and follows it to its end. A fulfilled term
 * marks the matching offers, SelectOfferToShow takes one of them, CheckForceShow keeps it for
 * display or drops it, and the opening of its window starts the countdown. Expiry, purchase or
 * blocking ends the offer and begins a pause counted in levels, after which another is chosen.
 * Blocked offers are saved by the module, while the marks for shown and fulfilled live only in
 * this object.
 */
#include "game/economy/offers/GoldOfferModeData.h"

#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/PrizeRecords.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/Analytics.h"
#include "runtime/text/Format.h"

// A kind that the shop does not sell costs nothing, so its offer is reported and blocked.
int ShopPriceOf(const GamePrizeRewardItem& reward) {
  using enum ShopPanelDataType;
  switch (reward.itemType) {
    case Weapons:
    case Towers:
    case TowerSpecialSlot:
    case Spotlight:
    case PassiveLight:
    case TankMode_Weapons: return GamePrizeHelper::GetTargetUpgradeCost(reward);
    case Projectiles:
    // Paid by whole tens: 25 projectiles cost as much as 20, and fewer than 10 come to 0.
    case TankMode_Projectiles: return GamePrizeHelper::GetPurchaseCost(reward) * (reward.itemCount / 10);
    case Shields:
    case Armour:
    case Pets:
    case TankMode_Tank:
    case TankMode_Modules:
    case TankMode_Shields:
    case TankMode_Equipment:
    case TankMode_Armour: return GamePrizeHelper::GetPurchaseCost(reward);
    case GroundDefences:
    case TowerSlot:
    case Skills:
    case TankMode_Skills: return GamePrizeHelper::GetPurchaseCost(reward) * reward.itemCount;
    default: return 0;
  }
}

namespace {
// Concerns projectiles alone; other kinds pass. When the player's weapon cannot be looked up, the
// campaign's projectiles are refused and those of tank mode are accepted.
bool SuitsPlayersWeapon(const GamePrizeRewardItem& reward) {
  if (reward.itemType == ShopPanelDataType::Projectiles)
    return WeaponDataLoader::instance &&
           Prizes::WeaponList().IsProjectileForCurrentWeapon(reward.projectileData->prefabType);
  if (reward.itemType != ShopPanelDataType::TankMode_Projectiles) return true;
  auto weapon = Prizes::TankMode::WeaponsDataContainer()[Prizes::Garage().SelectedWeaponUid()];
  return !weapon || std::ranges::count(weapon->GetAvailableTypes(), reward.projectileData->prefabType) > 0;
}

bool SuitsPlayersTower(const GamePrizeRewardItem& reward) {
  if (reward.itemType == ShopPanelDataType::TowerSpecialSlot)
    return Prizes::TowerStock().IsSpecialWeaponForCurrentTower(reward.specialWeaponData->type);
  return reward.itemType != ShopPanelDataType::TowerSlot ||
         Prizes::TowerStock().IsWeaponForCurrentTower(reward.towerWeaponData->type);
}
}  // namespace

GoldOfferModeData::GoldOfferModeData(GoldOffersModule& module, LevelType targetMode)
    : module(module), targetMode(targetMode) {
  for (Ref<GoldOfferData> offer : module.possibleOffers)
    if (offer && offer->IsTargetMode(targetMode)) offers.push_back({offer});
}

bool GoldOfferModeData::IsCurrent() const {
  return InitController::instance && InitController::instance->levelType == targetMode;
}

// Offers count levels from 1 and the records from 0, so level 5 is looked up as entry 4. In the
// campaign a level without statistics counts as not won.
bool GoldOfferModeData::IsLevelWon(int number) const {
  if (targetMode == LevelType::TankMode) return Prizes::TankMode::LevelsModel()->IsLevelCompleted(number - 1);
  return EntryOr(Prizes::Progress().GetAllLevelStatistics(), number - 1, 0) > 0;
}

bool GoldOfferModeData::IsOpen(const Offer& offer) const { return !offer.isShown && !module.IsOfferBought(offer.data); }

void GoldOfferModeData::CheckIfBought() {
  for (const Offer& offer : offers) {
    if (module.IsOfferBought(offer.data)) continue;
    const GamePrizeRewardItem& reward = offer.data->offerReward;
    if (GamePrizeHelper::CheckItemIsBoughtAndUpgraded(reward) ||
        (offer.data->checkForBetterItem && GamePrizeHelper::CheckIfBetterBought(reward)))
      Block(offer.data);
  }
}

void GoldOfferModeData::CheckLevelRequirements() {
  // The current offer is spared, so that winning its last level does not take it away while it
  // still holds. A later check blocks it once it is no longer the current one.
  for (const Offer& offer : offers)
    if (offer.data->limitLevels && offer.data != propose.Data && !module.IsOfferBought(offer.data) &&
        IsLevelWon(offer.data->levelToEndOffer))
      Block(offer.data);
}

void GoldOfferModeData::TermFulfilled(OfferTermsType term) {
  if (!IsCurrent()) return;
  // A mark stays until ClearTerms or the end of the current offer. A term met during the pause
  // between two offers is therefore still there to choose from when the pause is over.
  for (Offer& offer : offers) {
    const GoldOfferData& data = *offer.data;
    if (data.termType != term || !IsOpen(offer)) continue;
    if ((!data.haveStartCondition || IsLevelWon(data.levelToStart)) && SuitsPlayersWeapon(data.offerReward))
      offer.isFulfilled = true;
  }
  SelectOfferToShow();
}

void GoldOfferModeData::ClearTerms() {
  for (Offer& offer : offers) offer.isFulfilled = false;
}

// Of offers with a window of levels the earliest wins; the last one without a window beats them all.
Ref<GoldOfferData> GoldOfferModeData::BestOffer() const {
  Ref<GoldOfferData> best;
  // With windows that start at levels 5 and 3, the first lowers the bar to 5 and the second to 3,
  // so the second wins; on a tie the one listed first stays. An offer without a window sets the
  // bar to 1, which no window starting at level 1 or later can get under.
  int bar = 9999;
  for (const Offer& offer : offers) {
    // InitController has to exist here. TermFulfilled makes sure of it through IsCurrent, and the
    // module calls CheckLevelsBetweenOffers for the current mode alone.
    if (!offer.isFulfilled || !IsOpen(offer) || !offer.data->IsTargetMode(InitController::instance->levelType))
      continue;
    if (offer.data->limitLevels && offer.data->levelToStart >= bar) continue;
    best = offer.data;
    bar = best->limitLevels ? best->levelToStart : 1;
  }
  return best;
}

void GoldOfferModeData::SelectOfferToShow() {
  if (HasOffer() || isCheckingLevels) return;
  Ref<GoldOfferData> best = BestOffer();
  if (!best) return;
  propose = {best, ShopPriceOf(best->offerReward) - best->offerDiscountAmount};
  // A price of 300 less a discount of 300 leaves 0, which is refused as well. The offer is already
  // the current one by now, so Block also withdraws it and begins the pause.
  if (propose.Cost > 0) return;
  GameMessages::Warn("Offer " + best->offerName + " cost with discount is less than 0");
  Block(best);
}

// An offer that an advert would bring within reach is shown too; what the player has won since it was chosen is not
// sold once more.
void GoldOfferModeData::CheckForceShow() {
  CheckIfBought();
  if (!IsCurrent() || !HasOffer() || countdown.IsRunning()) return;
  const GamePrizeRewardItem& reward = propose.Data->offerReward;
  // If the offer costs 900 and the advert gives 200, owning 700 is enough.
  propose.RequireForceShow = GameCurrencyManager::instance->CheckCurrency(
                                 Model::CurrencyType::Gold, propose.Cost - GoldOffersModule::GoldForOfferAd()) &&
                             SuitsPlayersTower(reward) && GamePrizeHelper::CheckIfHaveSlots(reward);
  // Dropped without a pause and without the shown mark, so it can be chosen again as soon as its
  // term is met anew.
  if (!propose.RequireForceShow) ClearCurrentOffer(false);
}

void GoldOfferModeData::WindowOpened() {
  // Opening the window again while the countdown runs does not start the time over.
  if (!IsCurrent() || !HasOffer() || countdown.IsRunning()) return;
  for (Offer& offer : offers) offer.isShown |= offer.data == propose.Data;
  countdown = module.StartRoutine(CountDown());
}

void GoldOfferModeData::WindowClosed() {
  if (IsCurrent()) propose.RequireForceShow = false;
}

Routine GoldOfferModeData::CountDown() {
  // A duration of 90 first reports 01:29, after one second, and last 00:00, after which the offer
  // ends.
  for (int left = propose.Data->offerDuration - 1; left >= 0; left--) {
    co_await RealSeconds(1);
    onGoldOfferTimerTick(targetMode, Format("{0:D2}:{1:D2}", left / 60, left % 60));
  }
  ClearCurrentOffer(true);
}

bool GoldOfferModeData::TryPurchaseOffer() {
  using Grindle::Assets::Scripts::Analytics::Analytics;
  if (!HasOffer() || !Prizes::Progress().CheckForEnoughMoney(propose.Cost)) return false;
  // Block empties propose, so the sale works from a copy.
  GoldOfferPropose bought = propose;
  Prizes::Progress().CheckoutMoney(bought.Cost);
  Analytics::Ingame_purchase(bought.Data->offerName, 1, Analytics::IngamePurchaseType::GoldOffer,
                             Model::CurrencyType::Gold, bought.Cost);
  GamePrizeHelper::ReceiveReward(bought.Data->offerReward, true, false, false, 1);
  Block(bought.Data);
  SoundsManager::PlaySound("Purchase");
  return true;
}

// The offer comes by value, so emptying propose cannot change which one the module then saves as
// blocked.
void GoldOfferModeData::Block(Ref<GoldOfferData> offer) {
  if (offer == propose.Data) ClearCurrentOffer(true);
  module.BlockItem(offer);
}

void GoldOfferModeData::ClearCurrentOffer(bool enableLevelChecking) {
  if (!HasOffer()) return;
  propose.Dispose();
  countdown.Stop();
  isCheckingLevels |= enableLevelChecking;
  ClearTerms();
  // Raised last, so a listener that asks for the offer finds none.
  onGoldOfferBlocked(targetMode);
}

void GoldOfferModeData::CheckLevelsBetweenOffers() {
  // Counts only while the pause is on. With levelsBetweenOffers at 2 the first call returns and
  // the second ends the pause and chooses.
  if (!isCheckingLevels || ++levelsPlayed < module.levelsBetweenOffers) return;
  isCheckingLevels = false;
  levelsPlayed = 0;
  SelectOfferToShow();
}
