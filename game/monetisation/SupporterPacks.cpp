// The half of GamePurchaseManager that keeps the supporter packs.
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/data/tuning/GameConsts.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/monetisation/analytics/features/PackAnalytic.h"
#include "game/monetisation/offerwindows/SupporterPackShowSettings.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/services/saves/AutosavegameManager.h"

namespace {
using Logic::IAP::RookiePack::PackAnalytic;
using Model::SupporterPackData;

// Without this bundle packs are neither proposed in a level nor equipped when bought.
bool HasPlayerBundle() { return AssetBundleManager::Instance().IsPlayerBundleLoaded(); }

// A pack without items counts as owned, so RecheckAllPacks takes it off sale.
bool IsWhollyOwned(const SupporterPackData& pack) {
  return std::ranges::all_of(pack.packItems, GamePrizeHelper::CheckItemIsBoughtAndUpgraded,
                             &Model::SupporterPackItem::item);
}

// Only keeps the books, since the reward is handed out before this is called. A tower counts as
// one upgrade, whatever its itemCount.
void CountPackItem(const GamePrizeRewardItem& item) {
  using Hooks = Logic::Additional::Modules::DodIrAreZezuzuvirIrarar;
  if (item.itemType == ShopPanelDataType::Towers && PlayerTasksManager::instance)
    PlayerTasksManager::instance->SavePlayerTasksStatistics(PlayerTasks::UpgradeTower, 1);
  if (item.itemType == ShopPanelDataType::Jewel)
    Hooks::CurrencyEarned(Model::CurrencyType::Jewel, item.itemCount, false);
  if (item.itemType == ShopPanelDataType::Gold) Hooks::CurrencyEarned(Model::CurrencyType::Gold, item.itemCount, false);
}
}  // namespace

void GamePurchaseManager::CheckSupporterPackInitial() {
  // The save holds the opposite of the field: 1 means withdrawn, and any other value leaves the
  // pack on sale.
  for (Shelf& shelf : shelves) shelf.isAvailable = Saved::GetInt(shelf.withdrawnKey) != 1;
}

const GamePurchaseManager::Shelf* GamePurchaseManager::ShelfOf(PurchaseType purchaseType) const {
  // Shelves without a pack are passed over, and the first match wins. The pointer leads into this
  // object's own array.
  for (const Shelf& shelf : shelves)
    if (PackOn(shelf) && PackOn(shelf)->purchaseType == purchaseType) return &shelf;
  return nullptr;
}

Ref<SupporterPackData> GamePurchaseManager::GetPack(PurchaseType purchaseType) const {
  const Shelf* shelf = ShelfOf(purchaseType);
  return shelf ? PackOn(*shelf) : nullptr;
}

bool GamePurchaseManager::GetPackIsAvailable(PurchaseType purchaseType) const {
  const Shelf* shelf = ShelfOf(purchaseType);
  return shelf && shelf->isAvailable;
}

void GamePurchaseManager::Withdraw(Shelf& shelf) {
  // The exchange makes a second withdrawal do nothing, so the save and the event are not repeated.
  if (!std::exchange(shelf.isAvailable, false)) return;
  Saved::SetInt(shelf.withdrawnKey, 1);
  EventManager::starterPackStateChanged();
}

void GamePurchaseManager::Sell(Shelf& shelf, bool autoRestore, bool equipPurchase) {
  // A pack that is off sale grants nothing, so a restore that reports it again does not hand out
  // the items twice.
  if (!PackOn(shelf) || !shelf.isAvailable) return;
  BuyPack(*PackOn(shelf), autoRestore, equipPurchase);
  // After the grant, so that listeners to either event find the items delivered and the pack gone.
  Withdraw(shelf);
  packPurchaseStateChanged();
}

void GamePurchaseManager::BuyPack(const SupporterPackData& pack, bool autoRestore, bool equipPurchase) {
  // A restore with equipPurchase true still gives false here, as autoRestore overrules the wish.
  bool equip = equipPurchase && !autoRestore && HasPlayerBundle();
  GameMessages::SupporterPackBought(pack.pacnName);
  GameMessages::DonationPurchase(pack.pacnName, false);
  for (const Model::SupporterPackItem& entry : pack.packItems) {
    GamePrizeHelper::ReceiveReward(entry.item, equip, false, false, 1);
    CountPackItem(entry.item);
  }
  GoldOffersModule::CheckPurchaseStates();
  AutosavegameManager::Instance().SaveGame();
  // A restored pack is saved once and goes no further: it must not be reported as a newly received
  // reward.
  if (autoRestore) return;
  AutosavegameManager::Instance().SmartSaveGame();
  PackAnalytic::SupporterPack_ReceiveReward(ToText(pack.purchaseType));
}

void GamePurchaseManager::RecheckAllPacks() {
  for (Shelf& shelf : shelves)
    if (shelf.isAvailable && PackOn(shelf) && IsWhollyOwned(*PackOn(shelf))) Withdraw(shelf);
}

void GamePurchaseManager::CheckPackStates(bool& starter, bool& middle, bool& end) {
  // Packs whose items were all gained elsewhere are withdrawn first, so the three answers are up
  // to date.
  RecheckAllPacks();
  starter = starterPackAvailable();
  middle = middlePackAvailable();
  end = endgamePackAvailable();
}

void GamePurchaseManager::OverrideSaveData(int start, int middle, int end) {
  // The order must match Tier. With 1, 0, 1 the middle pack goes off sale and the saved keys
  // become 0, 1, 0.
  const int onSale[] = {start, middle, end};
  for (int tier : {Starter, Middle, Endgame}) {
    // Written directly and not through Withdraw, which can only take a pack off sale.
    shelves[tier].isAvailable = onSale[tier] == 1;
    Saved::SetInt(shelves[tier].withdrawnKey, shelves[tier].isAvailable ? 0 : 1);
  }
  // May withdraw a pack again that was just set to 1, if all its items are owned.
  RecheckAllPacks();
  packPurchaseStateChanged();
}

Ref<Model::SupporterPackShowSettings> GamePurchaseManager::ProposalOfThisLevel() const {
  if (showSettings.empty() || !HasPlayerBundle() || !InitController::instance) return nullptr;
  // The index counts from 0 and targetLevel from 1: index 4 matches a target of 5.
  int level = InitController::instance->GetLevelIndex() + 1;
  auto found = std::ranges::find_if(showSettings, [=](Ref<Model::SupporterPackShowSettings> settings) {
    return IsActiveScene(settings->targetScene) && settings->targetLevel == level && !settings->IsShowed();
  });
  // Only the first match is considered; if its pack is off sale, no later proposal is tried.
  if (found == showSettings.end() || !GetPackIsAvailable((*found)->targetPack->purchaseType)) return nullptr;
  // Proposals end once the statistics of that level reach 1.
  bool isEarly = Logic::Global::DataManager::instance->GetLevelStatistics(GameConsts::levelToCheckStarterPack - 1) < 1;
  return isEarly ? *found : nullptr;
}

void GamePurchaseManager::GameLost() {
  // Losses count only for a proposal that waits for them.
  if (Ref proposal = ProposalOfThisLevel(); proposal && proposal->showAfterLoses) proposal->GameLost();
}

bool GamePurchaseManager::CanForceShowPack() {
  Ref proposal = ProposalOfThisLevel();
  if (!proposal || (proposal->showAfterLoses && !proposal->CanShowAfterLose())) return false;
  // Kept for GetForcedData, which must be called next to get the pack.
  forcedShow = proposal;
  return true;
}

Ref<SupporterPackData> GamePurchaseManager::GetForcedData() {
  // Emptied as it is read, so a second call returns null and the opening is neither reported nor
  // marked twice.
  Ref proposal = std::exchange(forcedShow, nullptr);
  if (!proposal) return nullptr;
  PackAnalytic::SupporterPack_IAPWindow_Open(ToText(proposal->targetPack->purchaseType), "InLevel");
  proposal->Showed();
  return proposal->targetPack;
}
