/*
 * Gives a bird a bomb that is copied and pooled when the bird is initialized, and fired when its
 * reward is collected. Initialize has to come first, since RecieveReward fires the projectile made
 * there. Both methods run the base class first and add the bomb's part after it.
 */
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/enemies/modules/UniversalWeaponWithProjectile.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/bonuses/BonusBird.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/projectiles/barrels/ExplosionBarrelProjectile.h"

namespace Logic::Additional {

// A bird of the sand fortress. Shot, it drops its bomb on its master.
class FortressBird : public BonusBird {
 public:
  Weapon::UniversalWeapon::ProjectileSettings projectileSettings;
  FIELDS(FortressBird, BonusBird, projectileSettings)

  void Initialize(int spawnedSide) override;

 protected:
  void RecieveReward() override;

 private:
  Ref<Projectile::BaseProjectile> createdProj;
};

void FortressBird::Initialize(int spawnedSide) {
  BonusBird::Initialize(spawnedSide);
  Ref<Global::LevelProjectileControll> control = InfoGameplayController::instance->levelLogic->projectileControl;
  // Made for each bird whatever its reward, so nothing has to be copied at the moment of the hit.
  createdProj = Copy(Global::ProjectileController::instance->GetPrefabByType(projectileSettings.type))
                    ->Get<Projectile::BaseProjectile>();
  createdProj->transform.SetParent(control->playerPoolHolder);
  createdProj->InitProjectileInPool(control);
}

void FortressBird::RecieveReward() {
  BonusBird::RecieveReward();
  // Gold and Card are left wholly to the base class, and the bomb is not fired.
  if (reward != RewardType::DropBomb) return;
  createdProj->SpawnProjectileAtCatapult(GameSide::Player1, RewardObjectContainer, projectileSettings.scaleFactor);
  for (const auto& change : projectileSettings.overrideData)
    createdProj->ContactsDetector->damagesData->OverrideData(change);
  // Only a bomb that is also an explosion barrel has this switch; for others Get finds nothing and
  // the line is skipped.
  if (auto barrel = createdProj->Get<Projectile::ExplosionBarrelProjectile>()) barrel->isReactWithProjectile = false;
  createdProj->SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::DummyShotToken());
  // The vector has no sideways part, so the bomb is aimed straight down whichever way the bird was
  // flying.
  createdProj->Shoot({0, -1}, true);
  // The delay of 10 leaves the bomb time to fall and strike before its object is removed.
  Destroy(Ref<SceneObject>(createdProj->object), 10);
}

}  // namespace Logic::Additional
