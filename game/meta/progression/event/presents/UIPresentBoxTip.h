#pragma once
#include "runtime/object/Component.h"

class Image;
class Sprite;

namespace Logic::Global::GameEvents {
class PresentRewardModel;

// The bubble that shows what a present holds before it is won.
class UIPresentBoxTip : public Component {
 public:
  Ref<Sprite> projectilesSprite;  // stands for whichever kind will be drawn
  std::vector<Ref<Image>> itemIcons;
  FIELDS(UIPresentBoxTip, Component, projectilesSprite, itemIcons)

  void SetItemsIcon(const std::vector<Ref<PresentRewardModel>>& rewardModels);
};
}  // namespace Logic::Global::GameEvents
