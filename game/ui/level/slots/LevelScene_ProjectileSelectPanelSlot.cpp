/*
 * Shows one projectile's sprite and count, and answers a tap by handing the index from InitSlot
 * back to its panel, which finds the type.
 */
#include "game/ui/level/slots/LevelScene_ProjectileSelectPanelSlot.h"

#include "game/core/sound/SoundsManager.h"
#include "game/ui/level/slots/LevelScene_ProjectileSelectPanel.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

void LevelScene_ProjectileSelectPanelSlot::InitSlot(int index, Ref<LevelScene_ProjectileSelectPanel> panel,
                                                    Ref<Sprite> sprite) {
  slotIndex = index;
  selectionPanel = panel;
  spriteImage->sprite = sprite;
  object.SetActive(true);  // the list may have been shorter before
}

void LevelScene_ProjectileSelectPanelSlot::SetText(const std::string& text) { countText->text = text; }

void LevelScene_ProjectileSelectPanelSlot::SlotClicked() {
  SoundsManager::PlaySound("ProjectileEquip");
  // InitSlot must have set the panel before a tap arrives here.
  selectionPanel->SetProjectileInSlot(slotIndex);
}
