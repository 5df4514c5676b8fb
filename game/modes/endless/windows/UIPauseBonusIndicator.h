#pragma once
#include <memory>

#include "runtime/object/Component.h"

class Image;
namespace Logic::Boosters {
class ActiveEndlessBooster;
}

// One booster of the pause's list, emptying as it is spent.
class UIPauseBonusIndicatorItem : public Component {
 public:
  Ref<Image> backImage, barImage, itemImage;
  FIELDS(UIPauseBonusIndicatorItem, Component, backImage, barImage, itemImage)

  void SetData(std::shared_ptr<Logic::Boosters::ActiveEndlessBooster> booster);
  void OnBoosterCompleted();

  void OnFrame() override;
  void OnDestroyed() override { Forget(); }

 private:
  void Forget();

  std::shared_ptr<Logic::Boosters::ActiveEndlessBooster> cachedBooster;
};

// Lists the boosters that act in this run of the endless mode.
class UIPauseBonusIndicator : public Component {
 public:
  Ref<Transform> scrollContentTransform;
  Ref<UIPauseBonusIndicatorItem> itemPrefab;
  FIELDS(UIPauseBonusIndicator, Component, scrollContentTransform, itemPrefab)

  void OnCreated() override;
  void OnStart() override { StartRoutine(ListBoosters()); }

 private:
  Routine ListBoosters();
};
