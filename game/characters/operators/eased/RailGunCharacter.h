#pragma once
#include "game/characters/operators/eased/PlayerBallictaCharacter.h"
#include "runtime/animation/Animator.h"

namespace Logic::Character {

// Holds the player's rail gun. His animator makes the pose from the aim.
class RailGunCharacter : public PlayerBallictaCharacter {
 public:
  std::string normalizedTimeParameter = "normalizedTime";
  FIELDS(RailGunCharacter, PlayerBallictaCharacter, normalizedTimeParameter)

  void SetCharacterAnimationTime(float share) override { animatorController->Set(normalizedTimeParameter, share); }
  void OnFrame() override {}
};

}  // namespace Logic::Character
