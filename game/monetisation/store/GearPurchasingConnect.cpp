#include "game/monetisation/IAPStoreManager.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/object/SceneObject.h"

// The gear that turns while the store is at work, and keeps all touches from the game for 10 s at most.
class GearPurchasingConnect : public Component {
 public:
  Ref<SceneObject> Body;
  std::vector<Ref<Image>> GearCell;  // twelve, in the order in which the dark one runs
  FIELDS(GearPurchasingConnect, Component, Body, GearCell)

  void ShowGear();
  void HideGear();

  void OnCreated() override;
  void OnStart() override;
  void OnDisabled() override { StopRoutines(); }
  void OnDestroyed() override;

 private:
  Routine Turn();
  Routine GiveUpWaiting();

  Ref<Raycaster> raycaster;
};

namespace {
// The greys of the gear's cells in tenths: a dark head that runs around, and its fading trail.
struct GearShades {
  static constexpr int cells = 12, darkest = 1, white = 10;
  std::array<int, cells> levels{3, 1, 10, 10, 10, 10, 10, 10, 10, 9, 7, 5};
  int head = 1;

  void Advance() {
    for (int i = 0; i < cells; i++) {
      int cell = (cells + 1 - i) % cells, before = (cell + cells - 1) % cells;
      if (levels[cell] < white) {
        levels[cell]++;
      } else if (before == head && levels[before] > darkest) {
        levels[cell] = darkest;
        head = cell;
      }
    }
  }
};
}  // namespace

void GearPurchasingConnect::OnCreated() {
  raycaster = Get<Raycaster>();
  Scenes::Keep(object);
}

void GearPurchasingConnect::OnStart() {
  HideGear();
  IAPStoreManager::onPurchaseProcessStart.Add(this, &GearPurchasingConnect::ShowGear);
  IAPStoreManager::onPurchaseProcessEnd.Add(this, &GearPurchasingConnect::HideGear);
}

void GearPurchasingConnect::OnDestroyed() {
  IAPStoreManager::onPurchaseProcessStart.Remove(this, &GearPurchasingConnect::ShowGear);
  IAPStoreManager::onPurchaseProcessEnd.Remove(this, &GearPurchasingConnect::HideGear);
}

void GearPurchasingConnect::ShowGear() {
  StopRoutines();
  raycaster->SetEnabled(true);
  Body->SetActive(true);
  StartRoutine(Turn());
  StartRoutine(GiveUpWaiting());
}

void GearPurchasingConnect::HideGear() {
  raycaster->SetEnabled(false);
  StopRoutines();
  Body->SetActive(false);
}

Routine GearPurchasingConnect::Turn() {
  GearShades shades;
  while (true) {
    shades.Advance();
    for (int i = 0; i < GearShades::cells; i++) {
      Color& color = GearCell.at(i)->color;
      color.r = color.g = color.b = static_cast<float>(shades.levels[i]) / GearShades::white;
    }
    co_await EndOfFrame();
  }
}

// In real time, for the window that sells may have paused the game. That window waits for this end as well.
Routine GearPurchasingConnect::GiveUpWaiting() {
  co_await RealSeconds(10);
  IAPStoreManager::onPurchaseProcessEnd();
}
