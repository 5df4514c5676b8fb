/*
 * Declares a reusable present with its tuning values and the two weighted tables from which its
 * effects are drawn. Initialize comes once, then Spawn for each throw. From there a hit leads to
 * GiveBoon, and a countdown that runs out leads to GiveNuisance.
 */
#pragma once
#include "game/combat/damage/ProjectileDamagesData.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Routine.h"

namespace Logic::Global {
class LevelProjectileControll;
}
namespace Logic::Projectile {
class SelfDirectedRocketProjectile;
}
namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponSpawnUnit;
}

namespace Logic::Additional {

// The numbers double as row positions in the probability lists, so a new effect needs both a row
// at its own position and a case in the switch that acts on it.
ENUM(PositiveEffects, Money = 0, Rocket = 1, HealTower = 2, ProtectionTower = 3)
ENUM(NegativeEffects, Rocket = 0, Unit = 1, DirtSplash = 2)

struct PositiveEffectProbabilities {
  PositiveEffects effectType{};
  int probability = 0;
  RECORD(effectType, probability)
};

struct NegativeEffectProbabilities {
  NegativeEffects effectType{};
  int probability = 0;
  RECORD(effectType, probability)
};

// A present that rewards the player who shoots it. Left lying on the ground, it goes off with a nuisance.
class SantaPresent : public Component {
 public:
  // Seconds from the first touch of the ground, not from the throw.
  float timeToExplode = 3;
  // Each list holds the two bounds of a random range. Spawn reads both through at, which throws if
  // a list is shorter.
  std::vector<float> dropForce = {-100, -200}, dropAngularForce = {300, 400};
  Ref<SceneObject> rocketTemplate;
  float rocketScaleFactor = 1;
  Vector2 rocketJumpVelocity;
  std::vector<Projectile::ProjectileOverrideDamageData> playersRocketDamage;  // to his enemies
  // One for each effect, in the order of its enumeration
  std::vector<PositiveEffectProbabilities> positiveEffectProbabilities;
  std::vector<NegativeEffectProbabilities> negativeEffectProbabilities;
  int amountOfMoney = 100;
  // Whole percents, so 20 means a fifth. The player's share is taken from the maximum health of
  // each weapon part.
  int amountPercentForHealTower = 20, amountPercentForHealTowerDestroyedPart = 50, amountPercentForHealPlayer = 20;
  float playerProtectionDamageMultiplier = 0.5f, playerProtectionTime = 25;
  FIELDS(SantaPresent, Component, timeToExplode, dropForce, dropAngularForce, rocketTemplate, rocketScaleFactor,
         rocketJumpVelocity, playersRocketDamage, positiveEffectProbabilities, negativeEffectProbabilities,
         amountOfMoney, amountPercentForHealTower, amountPercentForHealTowerDestroyedPart, amountPercentForHealPlayer,
         playerProtectionDamageMultiplier, playerProtectionTime)

  Ref<Weapon::UniversalWeapon::UniversalWeaponSpawnUnit> universalWeaponSpawnUnit;  // its thrower's

  void Initialize(Ref<Global::LevelProjectileControll> projectileControll);
  void Spawn(Vector3 position);
  void OnPlayerHitToPresent();

  void OnContactEnter(const Contact& contact) override;
  void OnDestroyed() override;

 private:
  Routine ExplodeSoon();
  void GiveBoon();
  void Heal();
  void Protect();
  void GiveNuisance();
  void SplashSnow();
  void LaunchRocket(bool isPlayers);
  static Vector3 AimAtAnEnemy(Vector3 from);

  // Owned by the present: copied in Initialize, reused by each launch, destroyed in OnDestroyed.
  Ref<Projectile::SelfDirectedRocketProjectile> spawnedProjectile;
  float rocketSpeed = 0;  // as its template has it
  // While it runs, it also marks that the present has landed.
  RoutineHandle explosionTimer;
};

}  // namespace Logic::Additional
