/*
 * Looks in every frame for crew members of other sides within reach of the projectile and strikes
 * them with a ray, a shock and damage, crediting hits and kills to the projectile. OnFrame picks
 * the targets, Reaches filters them, and Strike decides between a bubble, a full strike and none.
 * Detonate runs once a flight, shows the burst and cancels the shocks. ResetEffect makes all this
 * ready again, so it has to run before the projectile is reused.
 */
#include "game/abilities/skills/bubbles/Bubble.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/detonation/IProjectileDetonationEffect.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/rays/LightningRayController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CancellationTokenSource.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/level/statistics/IShotToken.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Character {
class CharacterBase;
}

namespace Logic::Projectile::Effects {

// Strikes the crews that its projectile passes with lightning, and bursts in sparks.
class ProjectileTeslaEffect : public Component, public IProjectileDetonationEffect {
 public:
  bool isEnabledLightning = true;
  float damageMultiplier = 16;  // not of the lightning
  EffectManager::EffectsType explosionEffect = EffectManager::EffectsType::TeslaExplosion;
  // Measured from the projectile to the crew member, and also given to the ray as its greatest
  // length.
  float actionDistance = 15;
  float damageTesla = 1000;
  float isLightingEfectDuration = 0.8f;  // seconds of a ray, and of the shock that it gives
  Ref<CircleCollider> zoneTrigger;
  FIELDS(ProjectileTeslaEffect, Component, isEnabledLightning, damageMultiplier, explosionEffect, actionDistance,
         damageTesla, isLightingEfectDuration, zoneTrigger)

  void Initialize(BaseProjectile& projectile) override;
  void Detonate() override;
  void ResetEffect() override;

  void OnFrame() override;

 private:
  bool Reaches(const Character::CharacterBase& stickman) const;
  void Strike(Character::CharacterBase& stickman);
  void Electrocute(Character::CharacterBase& stickman);
  void ShowRay(Transform& target, float seconds);

  Ref<BaseProjectile> parentProjectile;
  bool isDetonated = false;
  std::vector<Vector2> posCharacters;  // where it has struck; one who has moved on is struck again
  // Its token goes with every shock, so one Cancel in Detonate reaches them all.
  CancellationTokenSource cancellationTokenSource;
};

void ProjectileTeslaEffect::Initialize(BaseProjectile& projectile) {
  parentProjectile = projectile;
  posCharacters.clear();
}

void ProjectileTeslaEffect::ResetEffect() {
  isDetonated = false;
  posCharacters.clear();
  if (zoneTrigger) zoneTrigger->SetEnabled(true);
  // Detonate cancels the old source, so each flight starts with a new one.
  cancellationTokenSource = {};
}

void ProjectileTeslaEffect::OnFrame() {
  if (!isEnabledLightning || !parentProjectile || !InfoGameplayController::instance) return;
  // Of copies, for a strike may end a unit.
  for (const Ref<EnemyWeaponController>& enemy : std::vector(InfoGameplayController::instance->enemys)) {
    // A unit of side None is never taken for an ally, even when the projectile's own side is None.
    if (!enemy || (enemy->weaponSide != GameSide::None && enemy->weaponSide == parentProjectile->GetLaunchedSide()))
      continue;
    auto* unit = dynamic_cast<ICharacterInWeapon*>(enemy->weapon.Get());
    if (!unit) continue;
    for (const Ref<Character::CharacterBase>& stickman : std::vector(unit->GetAllCharacters()))
      if (stickman && Reaches(*stickman)) Strike(*stickman);
  }
}

bool ProjectileTeslaEffect::Reaches(const Character::CharacterBase& stickman) const {
  Vector2 place = stickman.transform.Position();
  // A crew member can be struck only once some part of the shield is broken, and not beyond the
  // right edge. The distance must be below the limit: with 15, one at 14.9 is reached and one at
  // exactly 15 is not.
  return !stickman.IsKilled() && !stickman.IsInvulnerability && stickman.IsAnyShieldPartDestroyed() &&
         place.x <= InfoGameplayController::instance->HorizontalExtendRight() &&
         Distance(place, Vector2(transform.Position())) < actionDistance;
}

void ProjectileTeslaEffect::Strike(Character::CharacterBase& stickman) {
  const auto& parts = stickman.PartList();
  // The upper bound is two below the number of parts, so six parts give 0 and 4; with one or two
  // parts it is held at 0. The character needs at least one part.
  Transform& target = parts.at(Random::Shared().Range(0, std::max(0, static_cast<int>(parts.size()) - 2)))->transform;
  SoundsManager::PlaySound("Tesla_Lightning", {.maxAmountOnScene = 3});  // it is asked for in every frame
  // The shot counts as a hit even if the strike then ends at a bubble or at a place already
  // struck.
  if (auto token = parentProjectile->StatisticsShotToken()) token->Hit();

  if (!stickman.ParentWeapon()) return;
  Ref<WeaponController> controller = stickman.ParentWeapon()->WeaponController();
  // The bubble takes the strike in place of the one inside: a brief ray and a collision, with no
  // damage and no place noted, so it can happen again in the next frame.
  if (controller->isImprisonedInBubble && controller->bubble) {
    ShowRay(target, 0.1f);
    return controller->bubble->BubbleCollision();
  }
  Vector2 place = stickman.transform.Position();
  // An inactive character is passed over without noting its place, so it can still be struck there
  // once active.
  if (std::ranges::count(posCharacters, place) || !stickman.object.IsActive()) return;
  ShowRay(target, isLightingEfectDuration);
  posCharacters.push_back(place);
  Electrocute(stickman);
}

void ProjectileTeslaEffect::Electrocute(Character::CharacterBase& stickman) {
  // Read before the hit, which may end the unit, because the report at the end still needs it.
  int unitId = stickman.ParentWeapon()->object.Id();
  // Here -1 means not destroyed. Going from -1 to 7 credits a kill with 7; a unit that was at 7
  // already credits nothing.
  int before = stickman.GetWeaponDestructionState();
  stickman.PlayElectroshockerEffect(isLightingEfectDuration, cancellationTokenSource.Token());
  stickman.CharacterHit(damageTesla);
  if (int now = stickman.GetWeaponDestructionState(); before == -1 && now != -1)
    parentProjectile->EnemyKilledByProjectile(now, false);
  parentProjectile->HitInWeapon(unitId, false);
}

void ProjectileTeslaEffect::ShowRay(Transform& target, float seconds) {
  auto ray = EffectManager::GetEffect(EffectManager::EffectsType::LightningRay, transform.Position(), seconds, false)
                 ->Get<LightningRayController>();
  // The ray hangs on the projectile so that it moves along with it for as long as it lasts.
  ray->transform.SetParent(transform);
  ray->SetSides(transform, target, 0.2f);
  ray->SetMaxDistance(actionDistance);
}

void ProjectileTeslaEffect::Detonate() {
  // The permission is tested first, so a refused call leaves isDetonated unset and a later one can
  // still go through. The exchange sets the flag and stops any second detonation in the same
  // flight.
  if (!parentProjectile->IsCanDetonate || std::exchange(isDetonated, true)) return;
  if (zoneTrigger) zoneTrigger->SetEnabled(false);
  SoundsManager::PlaySound("Tesla_Detonation");
  if (object.IsActive()) {
    auto burst = EffectManager::GetEffect(explosionEffect, transform.Position(), 3, false)->Get<ParticleEmitControl>();
    // Only a projectile of Player1 sets the burst up for its side; for others it stays as the
    // effect manager gave it.
    if (burst && parentProjectile->GetLaunchedSide() == GameSide::Player1) burst->InitializeParticle(GameSide::Player1);
    SoundsManager::PlaySound("Tesla_Detonation");
  }
  // The object's id picks out the flight sound of this projectile, so others still flying keep
  // theirs.
  SoundsManager::StopSound("Tesla_Fly", object.Id());
  cancellationTokenSource.Cancel();
}

}  // namespace Logic::Projectile::Effects
