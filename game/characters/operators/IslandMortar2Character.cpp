/*
 * Adds a missing chest sound to the recharge clip of a controller that arrives with a bundle.
 * InitCharacter subscribes to the loader, and the handler edits the clip once a controller is
 * there. The event that it adds names Callback, which plays the sound. Apart from this, frozen
 * parts hold back his pre-shoot animation.
 */
#include "game/characters/operators/IslandMortar2Character.h"

#include "game/combat/bundles/BundleLoadedAnimation.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/animation/Animator.h"

namespace Logic::Character {

void IslandMortar2Character::InitCharacter(Weapon::WeaponGeneric& weapon) {
  SteerCharacter::InitCharacter(weapon);
  Ref<BundleLoadedAnimation> loader = Get<BundleLoadedAnimation>();
  if (!loader) return;
  // Removing first keeps him subscribed once when he is initialised again before a controller has
  // come.
  loader->AnimatorControllerLoaded.Remove(this, &IslandMortar2Character::OnAnimatorControllerLoaded);
  loader->AnimatorControllerLoaded.Add(this, &IslandMortar2Character::OnAnimatorControllerLoaded);
}

// The clip that comes with a bundle lacks the sound of the chest.
void IslandMortar2Character::OnAnimatorControllerLoaded(Ref<BundleLoadedAnimation> loader) {
  constexpr float chestOpens = 0.2f;
  // Leaves him subscribed, so that a later load can still be handled.
  if (!animatorController || !animatorController->controller) return;
  loader->AnimatorControllerLoaded.Remove(this, &IslandMortar2Character::OnAnimatorControllerLoaded);
  for (const auto& layer : animatorController->controller->layers)
    for (const auto& state : layer.states) {
      if (!state.clip || !state.clip->Name().starts_with("recharge")) continue;
      // The exact comparison of floats holds because the event was written with the same constant.
      // A clip that already carries it would otherwise play the sound twice.
      auto isOurs = [](const auto& event) { return event.call == "Callback" && event.time == chestOpens; };
      if (std::ranges::none_of(state.clip->events, isOurs))
        state.clip->events.push_back({chestOpens, "Callback", 0, ""});
      return;
    }
}

void IslandMortar2Character::Callback() { SoundsManager::PlaySound("ChestOpening"); }

// An empty list lets him play, and null entries count as not frozen.
bool IslandMortar2Character::CanPlayPreShootAnimation() {
  return std::ranges::none_of(animDependencyParts, [](const auto& part) { return part && part->IsFrozen(); });
}

}  // namespace Logic::Character
