/*
 * Opens portals on randomly chosen enemy stickmen, at random intervals, until the duration is
 * over. ActivateSkill starts both the endless search and the delayed call that stops it.
 * SearchVictims hands its choice to KillCharacter, which takes an effect, sets its portal up and
 * fires it.
 */
#include "game/abilities/skills/SkillBase.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/explosions/AnubisPortalExplosion.h"
#include "game/core/extensions/CharacterExtensions.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/values/RangedFloat.h"

namespace Logic::Skills {

// Opens a portal over one enemy stickman after another. Those that are open finish by themselves.
class AnubisRetributionSkill : public SkillBase {
 public:
  EffectManager::EffectsType prtalEffect = EffectManager::EffectsType::AnubisPortal;
  RangedFloat portalsSpawnRate{0.3f, 0.7f};  // seconds from one attempt to the next
  FIELDS(AnubisRetributionSkill, SkillBase, prtalEffect, portalsSpawnRate)

  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }
  void KillCharacter(Character::CharacterBase& character);

 private:
  Routine SearchVictims();
};

void AnubisRetributionSkill::ActivateSkill() {
  if (std::exchange(isActive, true)) return;
  StartRoutine(SearchVictims());
  InvokeDelayed(this, GetTargetValue(SkillUpgradeTarget::Duration, 1), [this] { DeactivateSkill(); });
}

Routine AnubisRetributionSkill::SearchVictims() {
  while (true) {
    // The list is made anew for each attempt, as stickmen come and die in between. If it is empty,
    // this attempt is dropped and the search goes on after the usual wait.
    auto victims = GetCharactersAvailableForForcedKill(InfoGameplayController::instance->aliveEnemyCharacters);
    if (!victims.empty()) KillCharacter(*RandomElement(victims));
    co_await Seconds(portalsSpawnRate.Random());
  }
}

void AnubisRetributionSkill::KillCharacter(Character::CharacterBase& character) {
  using Portal = Projectile::Extensions::AnubisPortalExplosion;
  Ref<SceneObject> effect = EffectManager::GetEffectWithInit(prtalEffect)
                                .WithPosition(Vector2(character.transform.Position()))
                                .WithRotation({})
                                .GetOrCreate();
  Ref<Portal> portal = effect->Get<Portal>();
  // An effect without a portal component has nothing to explode, so it is just shown and goes back
  // to its pool after 5 seconds.
  if (!portal) return ObjectPools::ReturnDelayed(effect, 5);
  // Settings and victim must be in place before Explode. The effector joins in after the first of
  // the portal's 5 seconds.
  portal->SetSettings({.effectorEnablingDelay = 1, .duration = 5});
  portal->Init(GameSide::Player1, Portal::AnubisPortalExplosionSettings{character});
  portal->Explode();
}

}  // namespace Logic::Skills
