#include "game/abilities/skills/curses/AnubisRetributionSkill.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/explosions/AnubisPortalExplosion.h"
#include "game/core/extensions/CharacterExtensions.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/CoroutineExtensions.h"

namespace Logic::Skills {

void AnubisRetributionSkill::ActivateSkill() {
  if (std::exchange(isActive, true)) return;
  StartRoutine(SearchVictims());
  InvokeDelayed(this, GetTargetValue(SkillUpgradeTarget::Duration, 1), [this] { DeactivateSkill(); });
}

Routine AnubisRetributionSkill::SearchVictims() {
  while (true) {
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
  if (!portal) return ObjectPools::ReturnDelayed(effect, 5);
  portal->SetSettings({.effectorEnablingDelay = 1, .duration = 5});
  portal->Init(GameSide::Player1, Portal::AnubisPortalExplosionSettings{character});
  portal->Explode();
}

}  // namespace Logic::Skills
