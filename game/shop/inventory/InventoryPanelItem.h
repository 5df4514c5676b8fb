#pragma once
#include "game/data/records/ShopPanelDataType.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Image;
class InventoryPanelControl;
class Sprite;
class Text;

// One slot of the inventory panel. A tap empties it on its own tab, and leads to that tab from any other.
class InventoryPanelItem : public Component {
 public:
  Ref<SceneObject> deequipButton;
  Ref<Image> emptyImage, itemImage;
  Ref<SceneObject> itemCountHolder;
  Ref<Text> itemCountText;
  FIELDS(InventoryPanelItem, Component, deequipButton, emptyImage, itemImage, itemCountHolder, itemCountText)

  ShopPanelDataType relatedType = ShopPanelDataType::None;
  int slotIndex = 0;
  bool itemSetted = false;

  void Initialize(Ref<InventoryPanelControl> control) { inventoryControl = control; }
  void SetSlotData(ShopPanelDataType newType, int index, Ref<Sprite> sprite, int count);
  void OnButtonClicked();
  OPERATIONS(Component, OnButtonClicked)
  void StopItemEffect();
  void CantEquipEffect();
  void EquipedEffect();

 private:
  bool IsCounted() const;
  bool CanBeEmptiedHere() const;

  Ref<InventoryPanelControl> inventoryControl;
  Tween effectTween;
};
