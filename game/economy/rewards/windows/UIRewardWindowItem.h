/*
 * Declares a row of the reward list and the plain data it is drawn from.
 */
#pragma once
#include <optional>
#include "runtime/object/Component.h"

class Image;
class Sprite;
class Text;

namespace UI::Rewarding {

struct UIRewardWindowItemData {
  Ref<Sprite> ItemIcon;
  // Without a value, or at 0, the row shows no number.
  std::optional<int> ItemCount;
  // A localization key, not the text itself; empty gives an empty label.
  std::string ItemTextKey;
};

// One row of the list of rewards.
class UIRewardWindowItem : public Component {
 public:
  Ref<Image> itemIconImage;
  Ref<SceneObject> itemCountHolder;
  Ref<Text> itemCountText, itemDescriptionText;
  FIELDS(UIRewardWindowItem, Component, itemIconImage, itemCountHolder, itemCountText, itemDescriptionText)

  void UpdateScrollObject(const UIRewardWindowItemData& data);
};

}  // namespace UI::Rewarding
