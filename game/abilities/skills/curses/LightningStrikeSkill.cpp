/*
 * Kills exposed enemy stickmen in two stages. SkillWorking brings the cloud into view and then has
 * EnemyCharactersHit look for victims frame by frame. For a victim, LightingEffect marks the
 * stickman and starts StrikeSoon, which waits, checks him again, draws the bolt and kills him. The
 * mark isUnderLigtning keeps him from being counted twice, though not from being picked again.
 * Bolts and their anchors are created below the skill's own object, so DeactivateSkill must clear
 * up the bolts before that object goes.
 */
#include "game/abilities/skills/SkillBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/rays/LightningRayController.h"
#include "game/core/events/EventManager.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CancellationToken.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/statistics/StatisticController.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Character {
class CharacterBase;
}

namespace Logic::Skills {

// A storm cloud, out of which lightning kills every enemy stickman in view who has no cover. Bosses are spared.
class LightningStrikeSkill : public SkillBase {
 public:
  Ref<SceneObject> skillEffect;                     // the cloud
  std::vector<Ref<ParticleSystem>> skillParticles;  // theirs live as long as the storm
  FIELDS(LightningStrikeSkill, SkillBase, skillEffect, skillParticles)

  void ActivateSkill() override;
  void DeactivateSkill() override;
  void EnemyCharactersHit();
  void LightingEffect(Ref<Character::CharacterPart> part, Character::CharacterBase& character);
  CancellationToken PlayLightingEffect(Ref<Character::CharacterPart> part);  // cancelled when the bolt is gone

 private:
  Routine SkillWorking();
  Routine StrikeSoon(Ref<Character::CharacterPart> part, Ref<Character::CharacterBase> character);
};

namespace {

bool IsOpenToLightning(const Character::CharacterBase& stickman) {
  if (stickman.IsKilled() || stickman.CheckIfBoss() || stickman.IsInvulnerability) return false;
  // Just the right edge is tested, and cover counts as lost as soon as one shield part is
  // destroyed.
  return stickman.transform.Position().x < InfoGameplayController::instance->HorizontalExtendRight() &&
         stickman.IsAnyShieldPartDestroyed();
}

}  // namespace

void LightningStrikeSkill::ActivateSkill() {
  if (std::exchange(isActive, true)) return;
  SoundsManager::PlaySound("Skills_Lightning");
  StartRoutine(SkillWorking());
}

Routine LightningStrikeSkill::SkillWorking() {
  InfoGameplayController::instance->isTeslaProjectileExplosion = false;
  SetOutInView(*skillEffect, {0.5f, 0.95f});
  float duration = GetTargetValue(SkillUpgradeTarget::Duration, skillDuration);
  FitParticleLives(skillParticles, duration);
  // The storm starts half a second late, so the cloud gets that time on top: with a duration of 5,
  // strikes are sought from 0.5 to 5.5 seconds, and the cloud goes at 5.5.
  Destroy(skillEffect, duration + 0.5f);
  co_await Seconds(0.5f);
  EventManager::skillActivated(skillType);
  for (float storming = 0; storming < duration; storming += Time::frame) {
    EnemyCharactersHit();
    co_await NextFrame();
  }
  DeactivateSkill();
}

void LightningStrikeSkill::EnemyCharactersHit() {
  if (Time::scale == 0) return;  // frames go on in a pause, and strikes would pile up
  int newlyStruck = 0;
  for (const Ref<WeaponController>& enemy : skillManager->GetAllEnemyWeapons()) {
    if (!enemy || enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsParasite)) continue;
    auto* crewed = dynamic_cast<ICharacterInWeapon*>(enemy->weapon.Get());
    if (!crewed) continue;
    for (const Ref<Character::CharacterBase>& stickman : crewed->GetAllCharacters()) {
      if (!stickman || stickman->PartList().empty() || !IsOpenToLightning(*stickman)) continue;
      // This has to come before LightingEffect, which sets the flag; the other way round nobody
      // would ever be counted.
      if (!stickman->isUnderLigtning) newlyStruck++;
      LightingEffect(RandomElement(stickman->PartList()), *stickman);
    }
  }
  // One event carries the sum for the frame: three stickmen first picked together give a single
  // call with 3. It is raised when they are picked, before the bolts fall.
  if (newlyStruck > 0) EventManager::lightningKilledCharacter(newlyStruck);
}

void LightningStrikeSkill::LightingEffect(Ref<Character::CharacterPart> part, Character::CharacterBase& character) {
  character.isUnderLigtning = true;
  StartRoutine(StrikeSoon(part, character));
}

Routine LightningStrikeSkill::StrikeSoon(Ref<Character::CharacterPart> part, Ref<Character::CharacterBase> character) {
  co_await Seconds(0.8f);
  // During the wait he may have been destroyed, killed or made invulnerable. As he is picked again
  // in later frames until he dies, this check also ends the strikes that are still waiting for him
  // after the first has killed him.
  if (!character || character->IsKilled() || character->IsInvulnerability) co_return;
  if (auto statistics = Global::StatisticController::instance) statistics->MPSkillKilled++;
  // The token ties the shock effect to the life of the bolt. If the part is gone by now, the token
  // is empty and no bolt is drawn, but the stickman still dies.
  character->PlayElectroshockerEffect(1, PlayLightingEffect(part));
  character->CharacteKilled();
  SoundsManager::PlaySound("Tesla_Lightning");
}

CancellationToken LightningStrikeSkill::PlayLightingEffect(Ref<Character::CharacterPart> part) {
  if (!part) return {};
  auto ray = EffectManager::GetEffectWithInit(EffectManager::EffectsType::LightningRay)
                 .WithParent(transform)
                 .WithPosition(transform.Position())
                 .GetOrCreate()
                 ->Get<LightningRayController>();
  ray->SetMaxDistance(1000);
  Transform& anchor = SceneObject::Create("Anchor", transform).transform;
  // The bolt starts at the upper edge of the view, straight above the part. Of the view's corner
  // only the height is used.
  anchor.SetPosition({part->transform.Position().x, Camera::Main()->ViewportToWorld({1, 1}).y, 0});
  ray->SetSides(anchor, part->transform, 0.2f);
  return ray->CancellationToken();
}

// A bolt that went with the skill would be lost to its pool, and leave its end on the victim.
void LightningStrikeSkill::DeactivateSkill() {
  for (const Ref<LightningRayController>& ray : GetAllBelow<LightningRayController>()) ObjectPools::Return(ray->object);
  StopAndRemove();
}

}  // namespace Logic::Skills
