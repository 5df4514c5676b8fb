#include "game/enemies/modules/pathfind/FlyOnGridController.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "runtime/math/Random.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Pathfind {

void FlyOnGridController::StartFlying() {
  if (!isEnabled) return;
  InfoGameplayController& view = *InfoGameplayController::instance;
  Vector3 goal{view.HorizontalExtendRight() * Random::Shared().Range(0.1f, 0.7f),
               view.VerticalExtend() * Random::Shared().Range(0.1f, 0.5f), 0};
  movingTween.Kill();
  movingTween = MoveTo(transform, goal, Distance(transform.Position(), goal) / flySpeed)
                    .Ease(Ease::InOutSine)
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
