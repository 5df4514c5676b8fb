/*
 * Declares a list entry that knows its position but not its projectile, so the panel that fills it
 * also resolves its taps.
 */
#pragma once
#include "runtime/object/SceneObject.h"

class Image;
class LevelScene_ProjectileSelectPanel;
class Sprite;
class Text;

// One projectile of the select panel. A tap equips it.
class LevelScene_ProjectileSelectPanelSlot : public Component {
 public:
  Ref<Image> spriteImage;
  Ref<Text> countText;
  FIELDS(LevelScene_ProjectileSelectPanelSlot, Component, spriteImage, countText)

  void InitSlot(int index, Ref<LevelScene_ProjectileSelectPanel> panel, Ref<Sprite> sprite);
  void SetText(const std::string& text);
  void DeactivateSlot() { object.SetActive(false); }
  void SlotClicked();
  OPERATIONS(Component, SlotClicked)

 private:
  Ref<LevelScene_ProjectileSelectPanel> selectionPanel;
  // Position in the panel's list of shown types, valid once InitSlot has run.
  int slotIndex = 0;
};
