#include "game/enemies/modules/pathfind/FlyOnGridController.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/modules/pathfind/PathFindFlyGrid.h"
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
  if (cell) goal = *cell;
  movingTween.Kill();
  movingTween = MoveTo(transform, goal, Distance(transform.Position(), goal) / flySpeed)
                    .Ease(cell ? Ease::Linear : Ease::InOutSine)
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
