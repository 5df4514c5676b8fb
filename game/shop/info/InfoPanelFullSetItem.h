#pragma once
#include "runtime/canvas/graphics/Image.h"

// One piece of a set of clothes, with a mark if the player owns it.
class InfoPanelFullSetItem : public Component {
 public:
  Ref<Image> itemImage;
  Ref<SceneObject> receivedObject;
  FIELDS(InfoPanelFullSetItem, Component, itemImage, receivedObject)

  void SetData(Ref<Sprite> icon, bool isReceived) {
    itemImage->sprite = icon;
    receivedObject->SetActive(isReceived);
  }
};
