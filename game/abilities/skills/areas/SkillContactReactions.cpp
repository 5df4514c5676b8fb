/*
 * Lays a reaction area over the breadth of the level and takes it away after its duration.
 * ActivateSkill starts the sound and the timer, then places and stretches the object; the timer
 * calls DeactivateSkill, which fades sound and particles and destroys the object.
 */
#include "game/abilities/skills/areas/SkillContactReactions.h"

#include "game/combat/contacts/ContactReactionArea.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/level/LevelView.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/colliders/BoxCollider.h"

namespace Logic::Skills {

Ref<ContactReactionArea> SkillContactReactions::ReactionsArea() const { return Get<ContactReactionArea>(); }

void SkillContactReactions::ActivateSkill() {
  SoundsManager::PlayLoop(sfx, object.Id());
  InvokeDelayed(this, GetTargetValue(SkillUpgradeTarget::Duration, 5), [this] { DeactivateSkill(); });
  transform.SetPosition(SpawnPosition());
  transform.SetLocalScale({LevelView::Breadth(), 1, 1});
  Get<BoxCollider>()->SetTrigger(true);
}

// From the tower, x counts in breadths of the level and y in world units, lowered by 3: a shift of
// (0.5, 1) at a breadth of 20 lands 10 to the right and 2 below.
Vector3 SkillContactReactions::SpawnPosition() const {
  if (useViewportPosition) return Camera::Main()->ViewportToWorld(spawnPositionShift);
  return InfoGameplayController::instance->towerPosition->Position() +
         Vector3{spawnPositionShift.x * LevelView::Breadth(), spawnPositionShift.y - 3, 0};
}

void SkillContactReactions::DeactivateSkill() {
  SoundsManager::StopSound(sfx, object.Id(), sfxFadeDuration);
  LetFade(particles);
  Destroy(object);
}

}  // namespace Logic::Skills
