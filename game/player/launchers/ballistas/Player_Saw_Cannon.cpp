/*
 * Adapts the bow to blades by adjusting the results of the base class. Borrowing tunes a saw and
 * puts it in front, the power is scaled after the base has worked it out, and Shoot moves the
 * blade to the back before the base fires it. borrowedProjectile carries the blade from borrowing
 * to firing.
 */
#include "game/core/sound/SoundName.h"
#include "game/player/launchers/ballistas/PlayerBallistaBase.h"
#include "game/projectiles/saws/SawSimpleProjectile.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Weapon::Ballista {

// A bow that throws spinning blades.
class Player_Saw_Cannon : public PlayerBallistaBase {
 public:
  SoundName shotSound;
  float shotSoundVolume = 0.5f;
  float shootForceMultiplier = 1.75f;
  float sawChargeTime = 0.01f;
  float sawRotationMultiplier = 3;
  float sawDamageMultiplier = 1;
  FIELDS(Player_Saw_Cannon, PlayerBallistaBase, shotSound, shotSoundVolume, shootForceMultiplier, sawChargeTime,
         sawRotationMultiplier, sawDamageMultiplier)

  Ref<Projectile::BaseProjectile> BorrowProjectileFromPool(ProjectileType type) override;
  void Shoot() override;
  void OnFrame() override {
    if (CanBeControlled()) MobileControl();
  }

 protected:
  float ShotSoundVolume() const override { return shotSoundVolume; }
  std::string ShotSound() const override { return shotSound; }
  void GetShootDistance() override;
  // Ignores the pace passed in, so slow motion does not speed up the turning to make up for the
  // slower time.
  void RotateItself(float /*speedMulti*/) override { PlayerBallistaBase::RotateItself(1); }

  Ref<Projectile::BaseProjectile> borrowedProjectile;
};

// The blade lies before the bow while it is aimed, and flies behind what it cuts.
Ref<Projectile::BaseProjectile> Player_Saw_Cannon::BorrowProjectileFromPool(ProjectileType type) {
  borrowedProjectile = PlayerBallistaBase::BorrowProjectileFromPool(type);
  // Another kind of projectile fails the cast and keeps its own settings and drawing order.
  if (auto* saw = dynamic_cast<Projectile::SawSimpleProjectile*>(borrowedProjectile.Get())) {
    saw->OverrideProjectileInfo(-1, -1, sawChargeTime, sawRotationMultiplier, -1);
    saw->overridedDamagePercent = sawDamageMultiplier;
    saw->Get<SpriteRenderer>()->order = 110;
  }
  return borrowedProjectile;
}

void Player_Saw_Cannon::GetShootDistance() {
  PlayerBallistaBase::GetShootDistance();
  // The preview reads shootPower too, so it shows the scaled flight: an impulse of 300 becomes 300
  // * 1.75 = 525.
  shootPower = shootPower * shootForceMultiplier;
}

void Player_Saw_Cannon::Shoot() {
  if (borrowedProjectile) borrowedProjectile->Get<SpriteRenderer>()->order = -32000;
  PlayerBallistaBase::Shoot();
  borrowedProjectile = nullptr;
}

}  // namespace Logic::Weapon::Ballista
