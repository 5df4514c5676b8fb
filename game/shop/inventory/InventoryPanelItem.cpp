/*
 * Shows one slot's content and turns a tap into a call on the panel control. SetSlotData stores
 * the kind and slot index, then sets the picture, count and de-equip button from them. That
 * button's visibility later decides what a tap does. The two effects share one tween, so each
 * stops the other before it starts.
 */
#include "game/shop/inventory/InventoryPanelItem.h"

#include "game/core/sound/SoundsManager.h"
#include "game/shop/inventory/InventoryPanelControl.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/math/Random.h"

void InventoryPanelItem::SetSlotData(ShopPanelDataType newType, int index, Ref<Sprite> sprite, int count) {
  // A running effect belongs to the former content, so it ends before the slot is filled again.
  StopItemEffect();
  // The kind and index must be stored before IsCounted and CanBeEmptiedHere are called below, as
  // both read them.
  relatedType = newType;
  slotIndex = index;
  itemSetted = static_cast<bool>(sprite);
  itemImage->sprite = sprite;
  itemImage->object.SetActive(itemSetted);
  emptyImage->object.SetActive(!itemSetted);
  itemCountText->text = std::to_string(count);
  itemCountHolder->SetActive(itemSetted && IsCounted());
  deequipButton->SetActive(itemSetted && CanBeEmptiedHere());
  object.SetActive(true);
}

bool InventoryPanelItem::IsCounted() const {
  using enum ShopPanelDataType;
  return relatedType == Projectiles || relatedType == Skills || relatedType == TankMode_Projectiles ||
         relatedType == TankMode_Skills;
}

// Needs inventoryControl, so Initialize must come before SetSlotData.
bool InventoryPanelItem::CanBeEmptiedHere() const {
  using enum ShopPanelDataType;
  const InventoryPanelControl& panel = *inventoryControl;
  bool isCastleOverview = panel.currentState == Shop::InventoryStates::ProjectileAndSkills;
  bool isTankOverview = panel.currentState == Shop::InventoryStates::TankMode_ProjectilesAndSkills;
  switch (relatedType) {
    case Projectiles: return !isCastleOverview && !panel.CheckCurrentState(Weapons);
    case Skills: return !isCastleOverview;
    case TankMode_Projectiles: return !isTankOverview && !panel.CheckCurrentState(TankMode_Weapons);
    case TankMode_Skills: return !isTankOverview;
    case Shields:
    case GroundDefences:
    case Spotlight:
    case PassiveLight:
    case Pets:
    case TankMode_Shields: return true;
    case TowerSlot:
    case TowerSpecialSlot:
    // Here the slot must also be the chosen one: with slot 1 chosen on the tower tab, slot 0 shows
    // no de-equip button.
    case TankMode_Equipment: return panel.CheckCurrentState(relatedType) && panel.GetCurrentSlotIndex() == slotIndex;
    default: return false;
  }
}

void InventoryPanelItem::OnButtonClicked() {
  StopItemEffect();
  SoundsManager::PlaySound("Click");
  if (deequipButton->ActiveSelf())
    inventoryControl->OnSlotClicked(relatedType, slotIndex);
  else
    inventoryControl->OnSlotClickedRedirect(relatedType, slotIndex);
}

// Killing the tween can leave the button tilted or the counter enlarged, so both are put back to
// rest.
void InventoryPanelItem::StopItemEffect() {
  effectTween.Kill();
  deequipButton->transform.SetLocalAngle(0);
  itemCountHolder->transform.SetLocalScale({1, 1, 1});
}

void InventoryPanelItem::CantEquipEffect() {
  StopItemEffect();
  effectTween = RotateLocalTo(deequipButton->transform, Random::Shared().Chance(0.5f) ? 7.5f : -7.5f, 0.05f)
                    .Loops(8, Tween::BackAndForth)
                    .Ease(Ease::InOutCirc)
                    .Clock(Clock::Real);
}

void InventoryPanelItem::EquipedEffect() {
  StopItemEffect();
  effectTween = ScaleTo(itemCountHolder->transform, 1.2f, 0.5f)
                    .Loops(2, Tween::BackAndForth)
                    .Ease(Ease::InOutCirc)
                    .Clock(Clock::Real);
}
