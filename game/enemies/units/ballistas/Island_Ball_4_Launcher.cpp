/*
 * Joins a drum's clip to the ballista above it: the ballista starts, pauses and resumes the clip,
 * and the clip calls back to shoot, to end the volley and to show smoke. The aim is kept in the
 * ballista, and Shoot raises it after the arrow has left. WeaponInitialized must run before that,
 * as the upper limit is 0 until then.
 */
#include "game/enemies/units/ballistas/Island_Ball_4_Launcher.h"

#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/ballistas/Enemy_Island_Ballista_4.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon::Ballista {

void Island_Ball_4_Launcher::OnCreated() {
  BaseController = GetAbove<Enemy_Island_Ballista_4>();
  machinegunAnimator = Get<Animator>();
  objSmoke->SetActive(false);
}

void Island_Ball_4_Launcher::WeaponInitialized() {
  float lowest = 0;
  BaseController->GetLauncherRotations(lowest, maxRotationAngle);
}

void Island_Ball_4_Launcher::StartFire() {
  SoundsManager::PlaySound("Ballista_4_Rotation");
  machinegunAnimator->Trigger("isFire");
}

void Island_Ball_4_Launcher::PauseAnimation() { machinegunAnimator->speed = 0; }

void Island_Ball_4_Launcher::UnpauseAnimation() { machinegunAnimator->speed = 1; }

void Island_Ball_4_Launcher::Shoot(int projectileID) {
  Enemy_Island_Ballista_4& ballista = *BaseController;
  ballista.ShootArrow(projectileID);
  float raised = ballista.shootAngleToRotate + ballista.transform.LocalAngle() + ballista.shootAngleOffset;
  // With a limit of 40, a sum of 43 becomes 40.
  ballista.shootAngleToRotate = std::min(raised, maxRotationAngle);
}

void Island_Ball_4_Launcher::EndShooting() { BaseController->isShooting = false; }

void Island_Ball_4_Launcher::EnableSmoke() { objSmoke->SetActive(true); }

}  // namespace Logic::Weapon::Ballista
