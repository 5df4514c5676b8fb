/*
 * Drives the look and the taps of one tab. Initialize must come first, because it stores the
 * control and the image size that the other methods read. The setters then fill in icon, lock and
 * marks, and the height of the tab is animated through ScaleHeightTo. A tap goes back to the
 * ShopTabControl, which decides what is selected.
 */
#include "game/shop/tabs/ShopTabItem.h"

#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/monetisation/currencyshop/InfoButtonControl.h"
#include "game/shop/ShopManager.h"
#include "game/shop/marks/ShopItemsMonitorView.h"
#include "game/shop/tabs/ShopTabControl.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

void ShopTabItem::Initialize(Ref<ShopTabControl> control, int index) {
  tabControl = control;
  tabIndex = index;
  // Later sizes are worked out from this one, so repeated calls of SetTabImage do not shrink the
  // icon further and further.
  initialSize = itemImages.at(0)->rect.Size();
  ShowMarks(false);
}

void ShopTabItem::SetTabState(bool state) {
  if (state)
    ShowTab();
  else
    additionalIndex = -1;
  // Switching off has also reset additionalIndex, so a tab used again carries no old slot or
  // region.
  object.SetActive(state);
}

void ShopTabItem::SetLockState(int levelIndex) {
  // The number counts from 1: for 5, the statistics of level index 4 must not be 0, and the label
  // reads 5. With 0 the tab is open.
  isLocked = levelIndex > 0 && Logic::Global::DataManager::instance->GetLevelStatistics(levelIndex - 1) == 0;
  lockedState->object.SetActive(isLocked);
  if (!isLocked) return;
  lockedStateText->text = std::to_string(levelIndex);
  infoButtonControl->SetInfoText(Format("{0} {1} {2}", LocalizationManager::GetTextByKey("UnlockedAfter"), levelIndex,
                                        LocalizationManager::GetTextByKey("AfterDay")));
  // SetMonitoredItems shows the marks without looking at the lock, so a locked tab needs this call
  // after that one.
  ShowMarks(false);
}

void ShopTabItem::SetMonitoredItems(ShopPanelDataType dataType) {
  SavedType = dataType;
  ShowMarks(true);
  for (const Ref<ShopItemsMonitorView>& mark : monitorView) mark->SetMonitoredType(dataType);
}

void ShopTabItem::ShowMarks(bool shown) {
  for (const Ref<ShopItemsMonitorView>& mark : monitorView) mark->object.SetActive(shown);
}

void ShopTabItem::SetTabImage(Ref<Sprite> itemSprite) {
  bool isClothes = tabControl->CheckShopType(ShopPanelDataType::Armour) ||
                   tabControl->CheckShopType(ShopPanelDataType::TankMode_Armour);
  for (const Ref<Image>& image : itemImages) {
    image->sprite = itemSprite;
    image->rect.SetSize(isClothes ? initialSize - Vector2{10, 10} : initialSize);
  }
}

// The tab of the projectiles wears those of the weapon that is selected in the list.
void ShopTabItem::FollowSelectedWeapon() {
  if (SavedType != ShopPanelDataType::Projectiles && SavedType != ShopPanelDataType::TankMode_Projectiles) return;
  // An index with no saved sprite, such as -1 for no selection, keeps the present icon.
  if (int weapon = tabControl->GetShopIndex(); IsIndexOf(savedSprites, weapon)) SetTabImage(savedSprites[weapon]);
}

void ShopTabItem::ShowTab() {
  // During a fast change the icon is left to FastChange, which swaps it while the tab has no
  // height.
  if (!tabControl->InnerFastChange && !ShopManager::redirectToShop) FollowSelectedWeapon();
  ScaleHeightTo(1, 0.2f);
}

void ShopTabItem::FastChange() {
  ScaleHeightTo(0, ShopTabControl::fastChangeTime).OnEnd([this] {
    FollowSelectedWeapon();
    ScaleHeightTo(1, ShopTabControl::fastChangeTime);
  });
}

Tween ShopTabItem::ScaleHeightTo(float height, float seconds) {
  // Two tweens at once would both write the height.
  scaleTween.Kill();
  return scaleTween = ScaleTo(transform, Vector3{1, height, 1}, seconds).Owner(this);
}

void ShopTabItem::ShowSelected(bool selected) {
  selectedState->object.SetActive(selected);
  unselectedState->object.SetActive(!selected);
}

void ShopTabItem::OnTabClick() {
  SoundsManager::PlaySound("Click");
  if (isLocked)
    infoButtonControl->ShowPanel();
  else if (!selectedState->object.ActiveSelf())
    tabControl->ActivateTab(tabIndex, false, additionalIndex);
}
