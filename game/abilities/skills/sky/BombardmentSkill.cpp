/*
 * Runs a timed flight in one routine: the plane sets off, the hatch opens after a lead-in, and
 * bombs fall at intervals until the closing share of the flight. The bombs are loose copies, not
 * taken from a pool. ActivateSkill starts the routine, which ends by calling DeactivateSkill
 * itself.
 */
#include "game/abilities/skills/SkillBase.h"
#include "game/abilities/skills/sky/LooseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/LevelView.h"

namespace Logic::Skills {

// A plane dives in from behind the tower, and lays a carpet of bombs on its way across the sky.
class BombardmentSkill : public SkillBase {
 public:
  Ref<SceneObject> projectileTemplate;
  Ref<SceneObject> plane, projectilePosition, hatch;
  float spawnProjectileInterval = 0.1f;
  float projectileSize = 1;
  float projectileDamageMultiplayer = 1;
  float projectileExplosionForceMultiplayer = 1;
  float projectileExplosionRadius = 100;
  float projectileForceShoot = 15;
  float projectileAngleShoot = 30;                                      // forwards, against 25 downwards
  // A flight of 10 seconds with these defaults has a lead-in of 3 and a tail of 2.5, which leaves
  // 4.5 for bombs. The two must add up to less than 100, or none falls.
  float delayBombardingPercentage = 30, stopBombardingPercentage = 25;  // of the flight, at its two ends
  float planeFlyPosY = 0.9f;                                            // share of the view's height
  FIELDS(BombardmentSkill, SkillBase, projectileTemplate, plane, projectilePosition, hatch, spawnProjectileInterval,
         projectileSize, projectileDamageMultiplayer, projectileExplosionForceMultiplayer, projectileExplosionRadius,
         projectileForceShoot, projectileAngleShoot, delayBombardingPercentage, stopBombardingPercentage, planeFlyPosY)

  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }
  std::vector<Vector3> GetPath() const;

  void OnDisabled() override;

 private:
  Routine SkillWorking();
  void StartPlaneFlying();
  void DropBomb(float upgradeFactor);

  Tween hatchRotateTween;
};

void BombardmentSkill::ActivateSkill() {
  // A call while the skill is active finds true here and leaves, or a second routine would drive
  // the same plane and hatch.
  if (std::exchange(isActive, true)) return;
  StartRoutine(SkillWorking());
  SoundsManager::PlaySound("SkillBombardment_activate");
}

Routine BombardmentSkill::SkillWorking() {
  StartPlaneFlying();
  float leadIn = delayBombardingPercentage * skillDuration / 100;
  float tail = stopBombardingPercentage * skillDuration / 100;
  co_await Seconds(leadIn);
  hatchRotateTween = RotateTo(hatch->transform, Vector3{0, 0, -30}, 0.5f);
  // An upgrade value of 150 gives a factor of 1.5; the default of 100 leaves the damage as it is
  // set.
  float upgradeFactor = GetTargetValue(SkillUpgradeTarget::Percent, 100) / 100;
  for (float bombing = 0; bombing < skillDuration - (leadIn + tail);) {
    DropBomb(upgradeFactor);
    // The frame's time is counted on top of the wait. With frames of 0.02 and an interval of 0.1
    // each bomb counts as 0.12, so a window of 4.5 seconds holds 38 bombs.
    bombing += Time::frame + spawnProjectileInterval;
    co_await Seconds(spawnProjectileInterval);
  }
  // The opening turn is stopped first, or two tweens could pull at the hatch when the bombing
  // lasts less than half a second.
  hatchRotateTween.Kill();
  hatchRotateTween = RotateTo(hatch->transform, Vector3{0, 0, 90}, 0.5f);
  co_await Seconds(0.5f);
  DeactivateSkill();
}

void BombardmentSkill::StartPlaneFlying() {
  // With planeFlyPosY at 0.9 the plane starts out of view, at a height of 1.5 and left of the
  // edge. It dives to the first point of the path, at 0.4 and 0.9, then flies level until it is
  // past the other edge.
  plane->transform.SetPosition(LevelView::ToWorld({-0.2f, planeFlyPosY + 0.6f}));
  MoveAlong(plane->transform, PathShape::Smooth, GetPath(), skillDuration).Ease(Ease::Linear).FaceAlong();
}

std::vector<Vector3> BombardmentSkill::GetPath() const {
  return {LevelView::ToWorld({0.4f, planeFlyPosY}), LevelView::ToWorld({1.2f, planeFlyPosY})};
}

void BombardmentSkill::DropBomb(float upgradeFactor) {
  auto bomb = MakeLooseProjectile(projectileTemplate, projectilePosition->transform.Position());
  bomb->object.SetActive(true);
  bomb->SetProjectilesParams(projectileSize, projectileExplosionRadius, projectileExplosionForceMultiplayer,
                             projectileDamageMultiplayer * upgradeFactor);
  bomb->DropBomb(Vector2{projectileAngleShoot, -25} * projectileForceShoot, 0.1f, -10);
  Vector3 scale = bomb->transform.LocalScale();
  bomb->transform.SetLocalScale({-scale.x, scale.y, 0});
}

void BombardmentSkill::OnDisabled() {
  SkillBase::OnDisabled();
  // The skill can be disabled while the hatch is still turning, and the tween must not outlast it.
  hatchRotateTween.Kill();
}

}  // namespace Logic::Skills
