#pragma once
#include <memory>

#include "runtime/object/SceneObject.h"

class UISingleSceneStairsIndicatorItem;
namespace Logic::Boosters {
class ActiveEndlessBooster;
}

// The cards at the edge of an endless run: one for each active booster, and one for the stair that the player is on.
class UISingleSceneStairsIndicator : public Component {
 public:
  Ref<UISingleSceneStairsIndicatorItem> itemPrefab;
  Ref<Transform> itemsContainer;
  FIELDS(UISingleSceneStairsIndicator, Component, itemPrefab, itemsContainer)

  void ModeStarted();
  void TaskCompleted();  // brings the card of the next stair
  std::shared_ptr<Logic::Boosters::ActiveEndlessBooster> RequestNewBooster() const;  // one that has no card yet

 private:
  UISingleSceneStairsIndicatorItem& AddCard();

  std::vector<Ref<UISingleSceneStairsIndicatorItem>> items;
};
