#pragma once
#include "runtime/animation/Animator.h"
#include "runtime/object/Event.h"

namespace Logic::Additional::Animations {

ENUM(SyncAnimationType, None = 0, NotificationIcon = 1)

// What content says of an animation that is kept in step with others.
class SynchronizedAnimation : public Component {
 public:
  Ref<Animator> targetAnimator;
  SyncAnimationType animationType = SyncAnimationType::None;
  std::string animationName;
  FIELDS(SynchronizedAnimation, Component, targetAnimator, animationType, animationName)

  virtual void OnAnimationEvent() = 0;  // the clip calls it at the end of each loop
  OPERATIONS(Component, OnAnimationEvent)
};

// Keeps all loops of the kind T in step: one leads, and starts them all anew each time that it comes round.
template <class T>
class AnimationSynchronization : public SynchronizedAnimation {
 public:
  virtual void Initialize() {
    if (!targetAnimator) return;
    targetAnimator->speed = 0;
    animationHash = Animator::Hash(animationName);
  }
  void OnAnimationEvent() override {
    if (!TakesPart()) return;
    TakeVacantLead();
    if (instance.Get() == this) animationSync(animationType);
  }
  void OnAnimationSync(SyncAnimationType type) {
    if (!TakesPart() || type != animationType) return;
    targetAnimator->speed = 1;
    targetAnimator->Play(animationHash, 0, 0);
  }
  void OnInstanceRemoved(SyncAnimationType type) {
    if (object.IsActive() && TakesPart() && type == animationType && TakeVacantLead()) targetAnimator->speed = 1;
  }

  void OnCreated() override { Initialize(); }
  void OnEnabled() override {
    if (!TakesPart()) return;
    if (TakeVacantLead()) OnAnimationSync(animationType);
    animationSync.Add(this, &AnimationSynchronization::OnAnimationSync);
    instanceRemoved.Add(this, &AnimationSynchronization::OnInstanceRemoved);
  }
  void OnDisabled() override {
    if (!TakesPart()) return;
    animationSync.Remove(this, &AnimationSynchronization::OnAnimationSync);
    instanceRemoved.Remove(this, &AnimationSynchronization::OnInstanceRemoved);
    targetAnimator->speed = 0;
    if (instance.Get() != this) return;
    instance = nullptr;
    instanceRemoved(animationType);
  }

 private:
  bool TakesPart() const { return targetAnimator && animationType != SyncAnimationType::None; }
  bool TakeVacantLead() {
    if (instance) return false;
    instance = this;
    return true;
  }

  static inline Ref<SynchronizedAnimation> instance;  // the leader
  static inline Event<SyncAnimationType> animationSync, instanceRemoved;
  int animationHash = 0;
};

}  // namespace Logic::Additional::Animations
