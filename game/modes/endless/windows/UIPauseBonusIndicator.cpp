/*
 * Shows the active endless boosters as a row of icons whose bars drain. When the list starts, a
 * routine copies the item prefab once per booster and hands each copy its booster. From then on an
 * item works alone: it reads the progress every frame and hides itself when the booster's expiry
 * event fires. The item shares ownership of the booster and listens to it until Forget ends both.
 */
#include <memory>

#include "game/abilities/boosters/BoostersManager.h"
#include "game/abilities/boosters/catalogue/BoostersContainer.h"
#include "game/abilities/boosters/endless/EndlessBoosterActivator.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/helper/Helper.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/object/Component.h"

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

void UIPauseBonusIndicatorItem::SetData(std::shared_ptr<Logic::Boosters::ActiveEndlessBooster> booster) {
  cachedBooster = std::move(booster);
  // Without catalogue data the prefab's own sprites stay, and the item still follows its booster.
  if (auto data = (*Logic::Boosters::BoostersManager::Instance().Boosters())[cachedBooster->BoosterId()]) {
    backImage->sprite = barImage->sprite = data->iconForProgress;
    itemImage->sprite = data->icon;
  }
  cachedBooster->onBoosterExpired.Add(this, &Self::OnBoosterCompleted);
}

void UIPauseBonusIndicatorItem::OnFrame() {
  // The bar shows what is left: a progress of 0.25 fills it to 0.75.
  if (cachedBooster) barImage->fill = 1 - cachedBooster->GetProgress();
}

void UIPauseBonusIndicatorItem::OnBoosterCompleted() {
  Forget();
  object.SetActive(false);
}

void UIPauseBonusIndicatorItem::Forget() {
  // The pointer is emptied first, so a second call does nothing. That happens when an expired item
  // is destroyed later. The local copy keeps the booster alive while the listener is removed.
  if (auto booster = std::exchange(cachedBooster, nullptr))
    booster->onBoosterExpired.Remove(this, &Self::OnBoosterCompleted);
}

void UIPauseBonusIndicator::OnCreated() {
  if (!Helper::IsActiveScene(SceneIndex::SingleScene)) object.SetActive(false);
}

Routine UIPauseBonusIndicator::ListBoosters() {
  // One item is made per frame, which spreads the cost of copying. The count is read anew each
  // time: with three boosters, the fourth pass finds i = 3 and ends.
  for (int i = 0;; i++) {
    co_await NextFrame();
    const auto* boosters = EndlessAccessModule::instance->BoosterActivator();
    if (!boosters || i >= boosters->Count()) co_return;
    Copy(itemPrefab, scrollContentTransform)->SetData((*boosters)[i]);
  }
}
