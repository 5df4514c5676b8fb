#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

enum class AssetBundleType : int;
class Animator;
class CanvasGroup;

// The base of what shows how a bundle is coming along: it hears the manager while it is enabled.
class BundleWidget : public Component {
  FIELDS(BundleWidget, Component)

 public:
  INNER_ENUM(AnimationState, Waiting, Loading, Error, Locked)  // each the name of an animator's state

  virtual void OnBundleLoadStarted(AssetBundleType type) = 0;
  virtual void OnBundleLoadProgress(AssetBundleType type, float progress) = 0;
  virtual void OnBundleLoadError(AssetBundleType type) = 0;
  virtual void OnBundleLoaded() = 0;

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  static bool HasArrived(AssetBundleType type);
  static void ShowGroup(Ref<CanvasGroup> group, bool shown);
  void FadeGroup(Ref<CanvasGroup> group, bool shown, float seconds);
  void EnterState(AnimationState next, Ref<Animator> animator);
  std::string StateCaption() const;

  AnimationState state = AnimationState::Waiting;

 private:
  Tween effectTween;
};
