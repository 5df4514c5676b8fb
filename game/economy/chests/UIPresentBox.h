/*
 * Declares a chest that plays one animation at a time, with a table of default sounds for each
 * animation and overrides that can be set per chest. A chest is made with Create, started with
 * PlayAnimation and reports its end through the callback given there. The sounds are chosen when
 * the animation starts and played later, when its events come.
 */
#pragma once
#include <functional>
#include "game/core/caching/ResourcesPath.h"
#include "game/core/sound/SoundName.h"
#include "runtime/object/Component.h"

class Animator;
class SortingGroup;

namespace Logic::Global::GameEvents {

// A chest or a present that appears, opens or vanishes. Each of its clips ends with AnimationEvent_Completed.
class UIPresentBox : public Component {
 public:
  INNER_ENUM(Animation, OpenChest, RevealClosedChest, HideClosedChest)

  struct OverriddenSounds {
    SoundName Reveal, Open, Loop;  // an empty one is silent
    RECORD(Reveal, Open, Loop)
  };
  struct OverridePerAnimaion {
    UIPresentBox::Animation Animation = UIPresentBox::Animation::OpenChest;
    OverriddenSounds Sounds;
    RECORD(Animation, Sounds)
  };

  Ref<SortingGroup> cardsHolder;
  // The first entry for an animation wins; one without an entry uses the table.
  std::vector<OverridePerAnimaion> overriddenSounds;
  FIELDS(UIPresentBox, Component, cardsHolder, overriddenSounds)

  static Ref<UIPresentBox> Create(const ResourcesPath<SceneObject>& path, Ref<Transform> parent);

  Ref<SortingGroup> CardsHolder();  // where the cards start, just above the chest's canvas
  void PlayAnimation(std::function<void()> completed, Animation animation);
  // Stays in force for later animations, as PlayAnimation does not reset it.
  void SpeedUpAnimation(float speedScale);

  void AnimationEvent_PlayRevealSound();
  void AnimationEvent_PlayLoopSound();
  void AnimationEvent_PlayOpenSound();
  void AnimationEvent_Completed();
  OPERATIONS(Component, AnimationEvent_PlayRevealSound, AnimationEvent_PlayLoopSound, AnimationEvent_PlayOpenSound,
             AnimationEvent_Completed)

  void OnCreated() override;
  void OnDisabled() override;

 private:
  Ref<Animator> animator;
  // Empty when nothing waits; a new PlayAnimation drops one not yet called.
  std::function<void()> onCompleted;
  OverriddenSounds sounds;  // of the running animation
};

class UIPresentBoxAnimationExtensions {
 public:
  using Animation = UIPresentBox::Animation;

  static std::string GetStateName(Animation animation) { return Row(animation).state; }
  static std::string GetRevealSfxName(Animation animation) { return Row(animation).reveal; }
  static std::string GetLoopSfxName(Animation animation) { return Row(animation).loop; }
  static std::string GetOpenSfxName(Animation animation) { return Row(animation).open; }

 private:
  // The order differs from OverriddenSounds: here loop comes before open.
  struct Names {
    const char *state, *reveal, *loop, *open;
  };
  static Names Row(Animation animation);
};

}  // namespace Logic::Global::GameEvents
