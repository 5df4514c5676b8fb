/*
 * Draws one good in the shop's scrolling list and passes taps on to the list's context.
 * UpdateContent stores the item and redraws the cell in a fixed order, in which later steps build
 * on or override earlier ones. While enabled, the cell also listens for money changes and
 * upgrades, and refreshes the parts they touch. Cells are filled again with other goods, so layout
 * and effects start from values recorded once in OnCreated.
 */
#include "game/shop/list/Cell.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/shop/ShopGoods.h"
#include "game/shop/ShopManager.h"
#include "game/shop/info/ProgressBarControl.h"
#include "game/shop/info/ShopInfoControl.h"
#include "game/shop/list/CellStat.h"
#include "game/shop/marks/ShopItemsMonitorView.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"
#include "runtime/text/Format.h"

namespace Shop {
namespace {
using Kind = ShopPanelDataType;

// The projectile with index 0 is not marked as equipped, even if it stands among the selected
// ones.
bool IsEquipped(const ItemData& item) {
  if (item.DataType == Kind::Projectiles && item.OriginalIndex == 0) return false;
  return FirstIndexOf(item.AdditionalData.selectedItem, item.OriginalIndex) >= 0;
}
}  // namespace

// Records the untouched layout and particle pace before PlaceImage and OnUpgrade change them.
void Cell::OnCreated() {
  initialSize = itemImage->rect.SizeBeyondAnchors();
  initialPosition = itemImage->rect.Place();
  initialParticlePace = upgradeParticleSystem->pace;
  itemButton->clicked.Add(this, &Cell::OnCellClicked);
}

void Cell::OnEnabled() {
  // The position is replayed because UpdatePosition only stores it while the animator is inactive.
  UpdatePosition(currentPosition);
  EventManager::moneyValueChanged.Add(this, &Cell::OnMoneyChange);
  EventManager::AddListener(GameEventType::ON_SHOP_UPGRADE_ITEM, this, &Cell::OnUpgrade);
}

// Mirrors OnEnabled, and drops the item and its picture. The event handlers test cachedData
// because the cell can be enabled again before it gets new content.
void Cell::OnDisabled() {
  EventManager::moneyValueChanged.Remove(this, &Cell::OnMoneyChange);
  EventManager::RemoveListener(GameEventType::ON_SHOP_UPGRADE_ITEM, this, &Cell::OnUpgrade);
  itemImage->sprite = nullptr;
  cachedData = nullptr;
}

// Uses the scroll animation as a ruler: at speed 0 it does not run by itself, and playing it from
// the given position sets the cell to that point.
void Cell::UpdatePosition(float position) {
  static const int scroll = Animator::Hash("scroll");
  currentPosition = position;
  itemAnimator->speed = 0;
  if (itemAnimator->object.IsActive()) itemAnimator->Play(scroll, 0, position);
}

// Null data hides the cell. Otherwise cachedData must be set first, since the steps read it, and
// ShowLock must stay last, since it hides the bought icon and the upgrade holder that earlier
// steps may have shown.
void Cell::UpdateContent(std::shared_ptr<ItemData> itemData) {
  if (!itemData) return object.SetActive(false);
  cachedData = itemData;
  FollowInfoPanel();
  WatchForNews();
  PlaceImage();
  ShowStat();
  SetItemSprite();
  itemBackToggle->SetButtonState(Good().GetIAPBuyNeeded());
  itemHighlight->object.SetActive(IsEquipped(*itemData));
  SetCountData(*itemData);
  ShowLock();
}

void Cell::FollowInfoPanel() {
  // The cell subscribes once, with its first item, so refilling it does not add the handler again.
  // The direct call below sets the button to the panel's present state.
  if (!infoControl) {
    infoControl = cachedData->InfoControl;
    infoControl->onStateChanged.Add(this, &Cell::OnInfoChanged);
  }
  OnInfoChanged(infoControl->IsShowed);
}

// Of clothes only the whole set is news.
void Cell::WatchForNews() {
  if (ShopGoods::IsClothes(cachedData->DataType) && cachedData->BodyRegion != CharacterBodyRegion::FullSet)
    return monitorView->SetMonitoredType(Kind::None, 0);
  monitorView->SetMonitoredType(cachedData->DataType, Good().GetItemIndex());
}

void Cell::PlaceImage() {
  using enum ShopPanelDataType;
  Kind kind = cachedData->DataType;
  bool isCentred = kind == TankMode_Tank || kind == TankMode_Modules || kind == TankMode_Weapons || kind == Spotlight ||
                   kind == PassiveLight || kind == Pets;
  itemImage->keepsAspect = true;
  itemImage->rect.SetPlace({initialPosition.x, isCentred ? 0 : initialPosition.y});
  // Computed from the recorded size, so repeated calls do not shrink the image further.
  itemImage->rect.SetSizeBeyondAnchors(kind == Towers ? initialSize : initialSize - Vector2{15, 15});
}

void Cell::ShowStat() {
  CellStat stat = CellStat::Of(*cachedData);
  if (stat.hasCounter)
    SetUpgradePanel(Good().GetItemUpgrade(), Good().GetItemMaximumUpgrade(), 0, Good().IsItemBought());
  else
    DisableUpgradeHolder();
  itemBar->SetBarSizes(stat.state, stat.current / 100);
  // Reads the state that SetUpgradePanel or DisableUpgradeHolder has just given the animator, so
  // it has to follow them.
  ShowUpgradeHint(upgradeAnimator->object.ActiveSelf(), stat.next);
}

void Cell::ShowUpgradeHint(bool shown, float nextValue) {
  upgradeAnimator->object.SetActive(shown);
  // The value is a percentage: 45 is drawn as 0.45 of the bar, and one below 1 gives no preview.
  if (shown && nextValue >= 1) itemBar->PreviewUpgradeInBar(nextValue / 100);
}

// The upgrade counts from 0: with a maximum of 5, upgrade 2 reads "3/5" and shows the hint if the
// good is bought, while upgrade 4 reads "5/5" and shows none.
void Cell::SetUpgradePanel(int currentUpgrade, int maxUpgrade, int, bool isBought) {
  upgradeHolder->SetActive(true);
  upgradeText->text = Format("{0}/{1}", currentUpgrade + 1, maxUpgrade);
  upgradeAnimator->object.SetActive(isBought && currentUpgrade + 1 < maxUpgrade);
}

void Cell::DisableUpgradeHolder() {
  upgradeHolder->SetActive(false);
  upgradeAnimator->object.SetActive(false);
}

void Cell::SetItemSprite() {
  Ref<SceneObject> wanted = Good().UseTemplatePreview() ? Good().TemplatePreview() : nullptr;
  // The preview is copied anew only when its template changes, so the frequent calls from
  // OnMoneyChange keep the existing copy.
  if (wanted != previewTemplate) {
    if (previewObject) Destroy(previewObject);
    previewTemplate = wanted;
    previewObject = wanted ? Copy(wanted, itemImage->transform) : nullptr;
  }
  itemImage->SetEnabled(!wanted);
  // A list that slides away has given up its pictures, and keeps what it shows.
  if (Good().GetBigItemSprite()) itemImage->sprite = Good().GetBigItemSprite();
}

void Cell::SetCountData(const ItemData& itemData) {
  const ShopData& good = *itemData.ShopItemData;
  Kind kind = itemData.DataType;
  // Stock left over keeps a good on offer before its level is won: 3 pieces do, 0 do not. Goods
  // without stock report -1 and so pass this test too.
  bool isOnOffer = (good.CanPurchase() || good.GetItemCount() != 0) && ShopManager::instance->IsParentBought(kind);
  bool isCounted = isOnOffer && itemData.AdditionalData.ItemIsStackable();
  bool isOwned = isOnOffer && good.IsItemBought();
  itemCountHolder->SetActive(isCounted);
  if (isCounted) {
    bool isEndless = ShopGoods::IsDefaultProjectile(kind, itemData.OriginalIndex);
    int count = ShopGoods::SpareCount(kind, good, ShopManager::instance->ParentOf(kind));
    itemCount->text = isEndless ? "<size=60>∞</size>" : std::to_string(count);
    // For counted goods the spare count replaces IsItemBought, which is true by default for goods
    // without a bought flag.
    isOwned = isEndless || count > 0;
  }
  itemBoughtIcon->SetActive(isOwned && !IsEquipped(itemData));
}

// Tells two locks apart: a missing purchase, of the parent or a tower's precondition, and a level
// not yet won. The missing purchase takes precedence and shows no number.
void Cell::ShowLock() {
  bool lacksParent = !ShopManager::instance->IsParentBought(cachedData->DataType);
  bool needsPurchase = lacksParent || (cachedData->DataType == Kind::Towers && !Good().CanBuyItem());
  bool isLocked = needsPurchase || !ShopGoods::IsOpen(Good(), cachedData->AdditionalData);
  lockStates.at(0)->SetActive(!isLocked);
  lockStates.at(1)->SetActive(isLocked);
  if (!isLocked) return;
  if (lacksParent) DisableUpgradeHolder();
  itemBoughtIcon->SetActive(false);
  lockImage->SetButtonState(!needsPurchase);
  // The level is stored as an index, so 4 is shown as "5".
  lockInfo->text = needsPurchase ? "" : std::to_string(Good().opensAtLevel + 1);
}

void Cell::OnMoneyChange() {
  if (!cachedData) return;
  if (upgradeHolder->ActiveSelf()) {
    bool hasUpgrade = Good().IsItemBought() && Good().GetItemUpgrade() + 1 < Good().GetItemMaximumUpgrade();
    // Unlike SetUpgradePanel, this also asks whether the player can pay, so the hint follows the
    // balance.
    ShowUpgradeHint(hasUpgrade && ShopGoods::Player().CheckForEnoughMoney(Good().upgradeCost),
                    CellStat::Of(*cachedData).next);
  }
  SetItemSprite();
}

void Cell::OnUpgrade(const Hashtable& parameters) {
  // An event without an index counts as -1; those for other items are ignored.
  if (!cachedData || parameters.Get<int>("index", -1) != cachedData->OriginalIndex) return;
  // Taken from the recorded pace, so it does not grow with each upgrade: a pace of 2 gives 3 every
  // time.
  upgradeParticleSystem->pace = 1.5f * initialParticlePace;
  upgradeParticleSystem->Stop();
  upgradeParticleSystem->Play();
  // The former swell is finished first, so that a quick second upgrade does not start from a
  // half-enlarged image.
  upgradeSwell.Complete();
  upgradeSwell = ScaleTo(itemImage->transform, 1.2f, 1 / 3.0f).Ease(Ease::Linear).Loops(2, Tween::BackAndForth);
}

void Cell::OnCellClicked() {
  // Tested before the context hears of the tap, so the first tap on a locked cell only selects it
  // and a further one shakes the padlock.
  if (index == context->SelectedIndex && lockStates.at(1)->ActiveSelf()) WigglePadlock();
  context->OnCellClicked(index);
}

void Cell::WigglePadlock() {
  lockTween.Kill();
  // Without this, a tap during the shake would start the next one from a tilted padlock.
  lockImage->transform.SetLocalAngle(0);
  lockTween = RotateLocalTo(lockImage->transform, Random::Shared().Chance(0.5f) ? 7.5f : -7.5f, 0.05f);
  lockTween.Loops(8, Tween::BackAndForth).Ease(Ease::InOutCirc).Clock(Clock::Real);
  SoundsManager::PlaySound("LockClick");
}

// Works as a switch, and needs the infoControl that FollowInfoPanel sets with the first item.
void Cell::OnInfoClick() {
  SoundsManager::PlaySound("Click");
  if (infoControl->IsActive()) return infoControl->HidePanel();
  infoControl->ShowPanel(infoButton->transform.Position());
}

void Cell::OnInfoChanged(bool newState) { infoButton->SetButtonState(!newState); }

}  // namespace Shop
