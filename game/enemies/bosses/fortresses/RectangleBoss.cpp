/*
 * Brings in a boss that stops at its place and shoots until its guns are gone, then drives on to
 * the players' edge to ram the tower. The detectors are polled each frame, and a touch sets off
 * the charge at any stage of the fight. Destruction by other means ends in the same call, so both
 * ways share one blast. Spawning resets charge and detectors, which a reused boss needs.
 */
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/CollisionDetect.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/level/LevelView.h"
#include "game/level/objects/Explosive.h"
#include "game/meta/progression/AchievementType.h"

namespace Logic::Weapon {

// A block of guns on wheels. Without them it rams the tower; however it ends, it ends in a blast.
class RectangleBoss : public GroundWeaponGeneric {
 public:
  std::vector<Ref<CollisionDetect>> collisionDetectors;
  Ref<Additional::Explosive> explosive;
  FIELDS(RectangleBoss, GroundWeaponGeneric, collisionDetectors, explosive)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnFrame() override;

 private:
  // Keeps the boss in the fight without guns while it can still move, as the ram depends on it.
  bool FightsOnDisarmed() const override { return !IsAllMovingPartsDestroyed(); }
  void CheckTowerRam();
  void DetonateExplosive(bool towerTouched);
};

void RectangleBoss::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                     ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  if (explosive) explosive->InitExplosive(nullptr, ::GameSide::AI);
}

void RectangleBoss::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  SetDestinationPosition(LevelView::ToWorld({0.9f, 0}).x);
  explosive->ResetExplosion();
  for (const Ref<CollisionDetect>& detector : collisionDetectors) detector->ResetDetector();
}

void RectangleBoss::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  CheckTowerRam();
  // Waits for the boss to stand still, so the order to drive is not given anew in each frame of
  // the ride.
  if (isDestroyed || !CheckAllWeaponsDestroyed() || unitGroundMoving->IsMoving()) return;
  float playersEdge = InfoGameplayController::instance->HorizontalExtendLeft();
  // The new destination replaces the firing position set at spawn.
  SetDestinationPosition(playersEdge);
  StartWeaponMoving(playersEdge, 1);
}

void RectangleBoss::CheckTowerRam() {
  if (BossEnd::HasTouchedTower(collisionDetectors)) DetonateExplosive(true);
}

void RectangleBoss::WeaponDestroyed() {
  // Keeps the kill from being counted twice if destruction is reported again.
  if (isDestroyed) return;
  GroundWeaponGeneric::WeaponDestroyed();
  BossEnd::CountKill(*this, AchievementType::BossRectangleKill);
  BossMusic::Stop();
  DetonateExplosive(true);
}

void RectangleBoss::DetonateExplosive(bool towerTouched) { BossEnd::Detonate(*this, *explosive, towerTouched); }

}  // namespace Logic::Weapon
