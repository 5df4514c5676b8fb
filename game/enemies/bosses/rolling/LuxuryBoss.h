#pragma once
#include "game/enemies/bosses/rolling/RollingBoss.h"

class ParticleSystem;

namespace Logic::Weapon {

// A state coach with a covered cannon that is seen and heard to charge. A hit in its treasure chest ends it.
class LuxuryBoss : public RollingBoss {
 public:
  Ref<WeaponPart> explosiveHolder;
  Ref<ParticleSystem> freezeCannonParticle;
  FIELDS(LuxuryBoss, RollingBoss, explosiveHolder, freezeCannonParticle)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void PartDestroyed(bool isCritical) override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void WeaponDestroyed() override;

  void OnProjectileShooted(Module& weaponBase, Ref<Projectile::BaseProjectile>, ProjectileType) override;
  void OnWeaponRechargeStarted(Module& weaponBase, float rechargeTime, bool isFastShoot) override;

 protected:
  float PiercingDamage() const override { return 999999; }

 private:
  Routine AnnounceShot(Ref<Module> cannon, float rechargeTime);
};

}  // namespace Logic::Weapon
