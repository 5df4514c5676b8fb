#pragma once
#include "runtime/object/Component.h"

class AnimationController;

// What moves a stickman when he does something other than his work.
ENUM(CharacterAnimType, Default = 0, Jump = 1, Victory = 2, Dancing = 3, Blind = 4)

namespace Logic::Global {

struct AnimatorSettingsContainer {
  CharacterAnimType animType = CharacterAnimType::Default;
  Ref<AnimationController> animatorController;
  int amountOfAnimations = 0;  // its states are numbered from 1: Jump1, Jump2 …
  RECORD(animType, animatorController, amountOfAnimations)
};

// The animations that all stickmen share.
class AnimationManager : public Component {
 public:
  static inline Ref<AnimationManager> instance;

  std::vector<AnimatorSettingsContainer> animators;
  Ref<AnimationController> mainMapMarkerRotation;
  FIELDS(AnimationManager, Component, animators, mainMapMarkerRotation)

  void OnCreated() override;

  Ref<AnimationController> GetAnimatorControllerByType(CharacterAnimType type) const;
  int GetAmountAnimationByType(CharacterAnimType type) const;
  // One of its numbers by chance; 0 for a type that it doesn't know.
  int GetRandomAnimationByType(CharacterAnimType type) const;

 private:
  const AnimatorSettingsContainer* Find(CharacterAnimType type) const;
};

}  // namespace Logic::Global
