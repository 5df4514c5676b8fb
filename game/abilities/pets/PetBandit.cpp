/*
 * Robs enemies one at a time: a finished recharge starts a search for a victim, then the flight
 * pauses, the magnet turns, a beam and coins play for a moment, and the gold is paid before the
 * next recharge. OnFrame redraws the beam apart from that routine, and the two share isLaserActive
 * and rayHitDestination. The loot is worked out at the start, so it is paid even if the victim
 * dies during the robbery, but not if the pet itself is destroyed.
 */
#include "game/abilities/pets/PetFlyWeaponGeneric.h"
#include "game/abilities/pets/PetPart.h"
#include "game/abilities/pets/PetWeaponController.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/rays/Laser.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundName.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/level/LevelLogic.h"
#include "game/level/statistics/LevelGold.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"
#include "runtime/time/Tween.h"

// It points its magnet at an enemy and pulls the gold out of him: once for each, and without doing harm.
class PetBandit : public PetFlyWeaponGeneric {
 public:
  Ref<PetPart> partMagnite;
  Ref<Laser> robLaser;
  Ref<ParticleSystem> robCoins;  // at the beam's end; they fly along its x axis
  SoundName stealingMoneySound{"Pet_Bandit_Stealing"};
  float stealingMoneySoundVolume = 1;
  float magniteMovingDuration = 0.5f;
  float pullCoinsDuration = 0.7f;
  std::vector<float> rewardForEnemyMultiplier{1, 1.05f, 1.08f, 1.1f, 1.12f};  // by upgrade
  FIELDS(PetBandit, PetFlyWeaponGeneric, partMagnite, robLaser, robCoins, stealingMoneySound, stealingMoneySoundVolume,
         magniteMovingDuration, pullCoinsDuration, rewardForEnemyMultiplier)

  void InitializeWeapon(PetWeaponController& holder) override;
  void OnPetDestroyed() override;
  void OnFrame() override { UpdateLaser(); }
  void OnDisabled() override;

 protected:
  void OnWeaponRecharged() override { StartRoutine(StartMagniteAttack()); }

 private:
  Routine StartMagniteAttack();
  Ref<EnemyWeaponController> FindTargetForAttack() const;
  Routine Rob(Ref<EnemyWeaponController> victim);
  int LootOf(const EnemyWeaponController& victim) const;
  void OnAttackFinished(int coinsAmount);
  void TurnMagnet(float degrees);
  void SetupCoinsParticles();
  void UpdateLaser();
  void DisableLaser();

  float magniteDefaultRotation = 0;
  bool isLaserActive = false;
  Ref<Transform> rayHitDestination;
  float initCoinsSpeed = 0;
  Tween turning;
};

namespace {
Ref<Transform> PurseOf(Logic::Weapon::WeaponGeneric& unit) {
  // The beam needs something to aim at: the first part, else the first crewman present, else the
  // unit itself. The first part's slot may be empty.
  if (!unit.weaponParts.empty() && unit.weaponParts.front()) return unit.weaponParts.front()->transform;
  if (auto* crew = dynamic_cast<ICharacterInWeapon*>(&unit))
    for (const auto& stickman : crew->GetAllCharacters())
      if (stickman) return stickman->transform;
  return unit.transform;
}
}  // namespace

void PetBandit::InitializeWeapon(PetWeaponController& holder) {
  PetFlyWeaponGeneric::InitializeWeapon(holder);
  magniteDefaultRotation = partMagnite->transform.Angle();
  robCoins->Stop();
  // Kept because SetupCoinsParticles overwrites the speed, and each robbery must start from the
  // original minimum.
  initCoinsSpeed = robCoins->speed.to;
  ClaimEffect(robCoins->object);
  ClaimEffect(robLaser->object);
}

void PetBandit::OnPetDestroyed() {
  PetFlyWeaponGeneric::OnPetDestroyed();
  DisableLaser();
}

// A continue may send it in anew in the middle of a robbery.
void PetBandit::OnDisabled() {
  PetFlyWeaponGeneric::OnDisabled();
  turning.Kill();
  // With the flag down, the next OnFrame switches the beam's object off through UpdateLaser.
  isLaserActive = false;
}

Routine PetBandit::StartMagniteAttack() {
  while (true) {
    co_await WaitForFight();
    Ref<EnemyWeaponController> victim = FindTargetForAttack();
    if (victim && !IsFrozen) {
      co_await Rob(victim);
      co_return;
    }
    // With a victim in sight but the pet frozen, it looks again soon; with no victim the wait is
    // longer.
    co_await WaitAtOwnPace(victim ? 0.1f : 1);
  }
}

Ref<EnemyWeaponController> PetBandit::FindTargetForAttack() const {
  Ref<Logic::Global::LevelLogic> level = InfoGameplayController::instance->levelLogic;
  if (!level) return nullptr;
  std::vector<Ref<EnemyWeaponController>> prey;
  for (const Ref<WeaponController>& unit : level->GetAllEnemys()) {
    auto* enemy = dynamic_cast<EnemyWeaponController*>(unit.Get());
    if (enemy && !enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss) && enemy->IsVisibleOnScreen() &&
        !enemy->IsRobbed)
      prey.push_back(enemy);
  }
  return prey.empty() ? nullptr : prey[Random::Shared().Range(0, static_cast<int>(prey.size()))];
}

Routine PetBandit::Rob(Ref<EnemyWeaponController> victim) {
  PauseFlight();
  int loot = LootOf(*victim);  // while he is sure to be there
  rayHitDestination = PurseOf(*victim->weapon);
  TurnMagnet(Vector2(rayHitDestination->Position() - transform.Position()).Angle());
  co_await turning.End();

  // Marked only after the turn, during which he may have gone; a robbery broken off before this
  // leaves him free to be picked again.
  if (victim) victim->IsRobbed = true;
  isLaserActive = true;
  UpdateLaser();
  SetupCoinsParticles();
  robCoins->Play();
  SoundsManager::PlaySound(stealingMoneySound, {.volume = stealingMoneySoundVolume});
  co_await WaitAtOwnPace(pullCoinsDuration);
  OnAttackFinished(loot);
}

int PetBandit::LootOf(const EnemyWeaponController& victim) const {
  auto& unit = dynamic_cast<const IEnemyWeapon&>(*victim.weapon);
  int gold = WeaponDataLoader::instance->GetGoldForDestroyUpgradeLevel(unit.CatapultName(), unit.CatapultUpgrade());
  // Rounded up, so a bonus on small sums is not lost: 10 gold at upgrade 1 is 10 * 1.05 = 10.5,
  // paid as 11.
  return static_cast<int>(std::ceil(static_cast<float>(gold) * rewardForEnemyMultiplier.at(controller->upgradeId)));
}

void PetBandit::OnAttackFinished(int coinsAmount) {
  if (IsDestroyed) return;
  TurnMagnet(magniteDefaultRotation);
  // After the end of the game the gold is still paid, but the pet neither flies on nor recharges.
  if (!isGameEnded) ResumeFlight();
  LevelGold::Pay(coinsAmount);
  isLaserActive = false;
  if (!isGameEnded) StartWeaponRecharge();
}

void PetBandit::TurnMagnet(float degrees) {
  turning.Kill();
  turning = AsScaled(RotateTo(partMagnite->transform, degrees, magniteMovingDuration), &GetIgnoreSlowmoScaler);
}

// The coins reach the magnet before the beam goes out, however long that is.
void PetBandit::SetupCoinsParticles() {
  if (!rayHitDestination) return;
  // The default 0.7 gives 0.56 seconds of flight, so the coins land before the pull ends.
  float seconds = pullCoinsDuration > 0 ? 0.8f * pullCoinsDuration : 0.5f;
  // Particle time runs at the system's pace, so life is scaled by it: at pace 2, a life of 1.12
  // lasts 0.56 seconds. A pace near zero counts as 1.
  float life = seconds * (robCoins->pace > 0.1f ? robCoins->pace : 1);
  float way = Distance(Vector2(robLaser->transform.Position()), Vector2(rayHitDestination->Position()));
  // Far victims need faster coins: 11.2 units in a life of 0.56 take a speed of 20, while near
  // ones keep at least the initial speed.
  float speed = std::max(initCoinsSpeed, way / life);
  robCoins->life = {life, life};
  robCoins->speed = {speed, speed};
}

void PetBandit::UpdateLaser() {
  // DisableLaser also clears the flag, so a beam whose victim has vanished stays off until the
  // next robbery.
  if (!isLaserActive || !rayHitDestination) return DisableLaser();
  Vector2 start = robLaser->transform.Position(), end = rayHitDestination->Position();
  robLaser->SetLaser(start, end, (end - start).Angle());
  robLaser->object.SetActive(true);
  // Both ends can move, so the coins' x axis is turned toward the magnet again each frame.
  if (robCoins->object.IsActive())
    robCoins->transform.SetAngle((start - Vector2(robCoins->transform.Position())).Angle());
}

void PetBandit::DisableLaser() {
  robLaser->object.SetActive(false);
  isLaserActive = false;
}
