#pragma once
#include "game/player/launchers/cannons/Player_cannon_1.h"

class Joint;
class LineRenderer;

namespace Logic::Weapon::Cannon {

// It never turns: the drag pulls its pouch straight back, and joints snap that home at the shot. Its launcher is the
// pouch, and the bounds of its turn are those of the pouch's travel.
class Player_Slingshot_Cannon : public Player_cannon_1 {
 public:
  std::vector<Ref<LineRenderer>> launcherElastics;  // point 1 of each is its end at the pouch
  std::vector<float> movingRange{0, -3.31f};
  std::vector<Ref<Joint>> launcherJoints;
  FIELDS(Player_Slingshot_Cannon, Player_cannon_1, launcherElastics, movingRange, launcherJoints)

  Ref<Projectile::BaseProjectile> BorrowProjectileFromPool(ProjectileType type) override;
  void Shoot() override;
  void FreeLoadedCatapult() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnCharacterFrozen() override;

  void OnFrame() override;

 protected:
  void InitializeLauncher() override;
  void GetShootDistance() override;
  void RotateLauncher() override;
  void Aiming(Vector2 shootVector) override;

 private:
  void EnableLauncherJoints();
  void LetGo();
  float Stretch() const;
  Vector3 ToPouch(const LineRenderer& band) const;

  std::vector<Vector3> elasticOffsets;
};

}  // namespace Logic::Weapon::Cannon
