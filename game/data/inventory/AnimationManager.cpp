/*
 * Keeps one instance across scenes and answers questions about a type's controller and numbered
 * animations through a linear search; an unknown type gives null or 0.
 */
#include "game/data/inventory/AnimationManager.h"

#include "runtime/animation/AnimationController.h"
#include "runtime/math/Random.h"
#include "runtime/object/Scene.h"

namespace Logic::Global {

void AnimationManager::OnCreated() {
  // A later copy destroys its own object and leaves the first in charge.
  if (instance) return Destroy(Ref<SceneObject>(object));
  instance = this;
  Scenes::Keep(object);
}

const AnimatorSettingsContainer* AnimationManager::Find(CharacterAnimType type) const {
  auto found = std::find_if(animators.begin(), animators.end(),
                            [type](const auto& settings) { return settings.animType == type; });
  // Points into animators, so the result holds only until that vector changes.
  return found == animators.end() ? nullptr : &*found;
}

Ref<AnimationController> AnimationManager::GetAnimatorControllerByType(CharacterAnimType type) const {
  const AnimatorSettingsContainer* settings = Find(type);
  return settings ? settings->animatorController : nullptr;
}

int AnimationManager::GetAmountAnimationByType(CharacterAnimType type) const {
  const AnimatorSettingsContainer* settings = Find(type);
  return settings ? settings->amountOfAnimations : 0;
}

int AnimationManager::GetRandomAnimationByType(CharacterAnimType type) const {
  const AnimatorSettingsContainer* settings = Find(type);
  // The upper end is exclusive: 3 animations call Range(1, 4), which gives 1, 2 or 3.
  return settings ? Random::Shared().Range(1, settings->amountOfAnimations + 1) : 0;
}

}  // namespace Logic::Global
