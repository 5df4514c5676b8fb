#include "game/enemies/modules/pathfind/FlyOnGridController.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/modules/pathfind/PathFindFlyGrid.h"
#include "runtime/graphics/Camera.h"
#include "runtime/math/Random.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Pathfind {

namespace {

std::optional<Vector2> AnyFreeCell() {
  const auto* grid = PathFindFlyGrid::instance ? PathFindFlyGrid::instance->GetGridForEnemy() : nullptr;
  if (!grid) return std::nullopt;
  std::vector<Vector2> free;
  grid->cellsPosition.Each([&](int i, int j) {
    if (grid->indexesGrid.IsNotPriority({i, j})) free.push_back(grid->cellsPosition(i, j));
  });
  if (free.empty()) return grid->cellsPosition(grid->size[0] - 1, 0);
  return free[static_cast<size_t>(Random::Shared().Range(0, static_cast<int>(free.size())))];
}

// The view may travel faster than the flier, so the leg is flown as the camera sees it.
Tween FlyWithView(Ref<Transform> flier, Vector2 goal, float speed) {
  auto eye = [] { return Vector2(Camera::Main()->transform.Position()); };
  Vector2 from = Vector2(flier->Position()) - eye(), to = goal - eye();
  return TweenValue(0, 1, Distance(from, to) / speed,
                    [=](float share) { flier->SetPosition(eye() + Lerp(from, to, share)); });
}

}  // namespace

void FlyOnGridController::Initialize(Location, int, int, int, int) {
  Ref<PathFindFlyGrid> sky = PathFindFlyGrid::instance;
  if (sky && !sky->GetGridForEnemy()) sky->Initialize(PathFindFlyGrid::GridType::Enemy);
}

void FlyOnGridController::StartFlying() {
  if (!isEnabled) return;
  InfoGameplayController& view = *InfoGameplayController::instance;
  Vector3 goal{view.HorizontalExtendRight() * Random::Shared().Range(0.1f, 0.7f),
               view.VerticalExtend() * Random::Shared().Range(0.1f, 0.5f), 0};
  std::optional<Vector2> cell = AnyFreeCell();
  movingTween.Kill();
  movingTween = (cell ? FlyWithView(transform, *cell, flySpeed).Ease(Ease::Linear)
                      : MoveTo(transform, goal, Distance(transform.Position(), goal) / flySpeed).Ease(Ease::InOutSine))
                    .Owner(this)
                    .OnEnd([this] {
                      if (Ref<IFlyingWeapon> unit = Get<IFlyingWeapon>()) unit->DestinationAchieved();
                      StartFlying();
                    });
}

void FlyOnGridController::OnWeaponFreezed() {
  isEnabled = false;
  movingTween.Pause();
}

}  // namespace Logic::Pathfind
