#pragma once
#include "runtime/object/Component.h"

class Animator;

namespace UI::Subscriptions {

class SubscriptionPromoSound;

// One animated frame of the promo. Its clips report how far it has come.
class SubscriptionPromoItem : public Component {
 public:
  static constexpr const char* TriggerProperty = "continue";

  Ref<Animator> animator;  // none: that of its own object
  FIELDS(SubscriptionPromoItem, Component, animator)

  std::function<void()> OnFrameStarted, OnIdleReached, OnFadeStarted, OnFrameEnded;

  void EnableItem();
  void DisableItem();
  void ContinuePromo();
  void OnForceStopPromo();

  // For its clips, which name a sound by the path of its record.
  void FrameStarted() { OnFrameStarted(); }
  void IdleReached() { OnIdleReached(); }
  void FadeStarted() { OnFadeStarted(); }
  void FrameEnded() { OnFrameEnded(); }
  void PlaySoundSettings(const std::string& path);
  void StopSoundSettings(const std::string& path);
  OPERATIONS(Component, FrameStarted, IdleReached, FadeStarted, FrameEnded, PlaySoundSettings, StopSoundSettings)

  void OnDisabled() override { StopLoops(); }

 private:
  struct PlayedSounds {
    Ref<SubscriptionPromoSound> Sound;
    int instanceId;
  };

  Animator& OwnAnimator() const;
  void StopLoops();

  std::vector<PlayedSounds> played;
};

}  // namespace UI::Subscriptions
