/*
 * The post keeps one targeting choice and hands it to its weapons at each spawn.
 */
#pragma once
#include "game/abilities/skills/IAnubisRetributionProtection.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/enemies/framework/crew/IAccuracyConfigurableIndirectTarget.h"
#include "game/enemies/modules/IWeaponWithAccuracySettings.h"
#include "game/enemies/modules/UniversalWeaponBase.h"

namespace Logic::Weapon {

// A post of archers, whom their level may set on the player's stickmen.
class EnemyArcher : public SimpleWeaponGeneric,
                    public IAnubisRetributionProtection,
                    public IAccuracyConfigurableIndirectTarget {
  FIELDS(EnemyArcher, SimpleWeaponGeneric)

 public:
  bool IsProtectsFtomAnubisRetributionSkill() const override { return false; }
  bool ShootOnlyPlayerStickmans() const override { return shootOnlyPlayerStickmans; }
  // This only stores the choice. Weapons already spawned keep their setting until the next
  // SpawnWeapon, so it should be set before that.
  void SetShootOnlyPlayerStickmans(bool only) override { shootOnlyPlayerStickmans = only; }

  void SpawnWeapon() override {
    SimpleWeaponGeneric::SpawnWeapon();
    // Weapons that lack the accuracy interface give a null cast and are passed over.
    for (const Ref<UniversalWeaponBase>& weapon : listOfWeapons)
      if (auto* bow = dynamic_cast<UniversalWeapon::IWeaponWithAccuracySettings*>(weapon.Get()))
        bow->SetShootOnlyPlayerStickmans(shootOnlyPlayerStickmans);
  }

 private:
  // It isn't reset at a spawn, so the choice lasts from one life to the next.
  bool shootOnlyPlayerStickmans = false;
};

}  // namespace Logic::Weapon
