/*
 * Sizes a description by which neighbours are switched on: one object decides the width, a group
 * the height.
 */
#pragma once
#include "runtime/canvas/RectTransform.h"

// Gives a description the room that its hidden neighbours leave free.
class ShopItemDescriptionScaler : public Component {
 public:
  Ref<SceneObject> horizontalCheckObject;
  std::vector<Ref<SceneObject>> verticalCheckObjects;
  float minXSize = 550, minYSize = 350;
  float maxXSize = 760, maxYSize = 450;
  FIELDS(ShopItemDescriptionScaler, Component, horizontalCheckObject, verticalCheckObjects, minXSize, minYSize,
         maxXSize, maxYSize)

  void CheckAvailableScale() {
    // One hidden object is enough for the larger height; an empty group counts as shown and gives
    // minYSize.
    bool allShown = std::ranges::all_of(verticalCheckObjects, [](const auto& each) { return each->ActiveSelf(); });
    // With the defaults, a shown horizontal object and one hidden vertical one give 550 by 450.
    RectTransform::Of(transform).SetSizeBeyondAnchors(
        {horizontalCheckObject->ActiveSelf() ? minXSize : maxXSize, allShown ? minYSize : maxYSize});
  }
  OPERATIONS(Component, CheckAvailableScale)
};
