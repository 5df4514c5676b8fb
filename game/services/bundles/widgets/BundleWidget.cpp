/*
 * Gives the bundle displays their shared parts: subscription to the manager's events, the check
 * for arrival, showing and fading of a group, and the state with its caption. The events are bound
 * to virtual methods, so they reach the overrides of the derived class. One that overrides
 * OnEnabled or OnDisabled must call the base, or the events are not added or not removed.
 */
#include "game/services/bundles/widgets/BundleWidget.h"

#include "game/core/text/LocalizationManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/CanvasGroup.h"

void BundleWidget::OnEnabled() {
  AssetBundleManager::onBundleLoadStarted.Add(this, &BundleWidget::OnBundleLoadStarted);
  AssetBundleManager::onBundleLoading.Add(this, &BundleWidget::OnBundleLoadProgress);
  AssetBundleManager::onBundleLoadError.Add(this, &BundleWidget::OnBundleLoadError);
  AssetBundleManager::onBundleUpdated.Add(this, &BundleWidget::OnBundleLoaded);
}

void BundleWidget::OnDisabled() {
  AssetBundleManager::onBundleLoadStarted.Remove(this, &BundleWidget::OnBundleLoadStarted);
  AssetBundleManager::onBundleLoading.Remove(this, &BundleWidget::OnBundleLoadProgress);
  AssetBundleManager::onBundleLoadError.Remove(this, &BundleWidget::OnBundleLoadError);
  AssetBundleManager::onBundleUpdated.Remove(this, &BundleWidget::OnBundleLoaded);
}

// Without a manager the answer is that nothing has arrived, so callers may ask early.
bool BundleWidget::HasArrived(AssetBundleType type) {
  return AssetBundleManager::instance && AssetBundleManager::instance->IsBundleLoaded(type);
}

void BundleWidget::ShowGroup(Ref<CanvasGroup> group, bool shown) {
  group->alpha = shown ? 1 : 0;
  group->interactive = group->blocksTouches = shown;
}

void BundleWidget::FadeGroup(Ref<CanvasGroup> group, bool shown, float seconds) {
  // Ends the running fade first, so that two fades do not pull at the same alpha.
  effectTween.Kill();
  // Touches change at the end of the fade: a group fading out keeps its touch settings until then.
  effectTween = FadeTo(group, shown ? 1 : 0, seconds).Owner(this).OnEnd([=] { ShowGroup(group, shown); });
}

void BundleWidget::EnterState(AnimationState next, Ref<Animator> animator) {
  state = next;
  // The state's text is what the animator plays, so renaming a value means renaming the animation
  // too.
  if (animator) animator->Play(ToText(state));
}

std::string BundleWidget::StateCaption() const {
  // Waiting and Locked share the last key.
  return LocalizationManager::GetTextByKey(state == AnimationState::Loading ? "BundleText_3"
                                           : state == AnimationState::Error ? "BundleText_4"
                                                                            : "BundleText_2");
}
