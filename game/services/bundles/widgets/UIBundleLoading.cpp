/*
 * Sums up the loading of several bundles in one bar. Initialize notes which target bundles are
 * missing, and progress events then fill the bar from the number that have arrived plus the share
 * of the current one. Each update event strikes arrived bundles off the list, and the bar goes
 * away when the list is empty. A silent load, or a list that is empty from the outset, turns the
 * events into no-ops.
 */
#include <algorithm>

#include "game/core/events/EventManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/services/bundles/widgets/BundleWidget.h"
#include "game/services/bundles/widgets/UIBundleLoadingReceiver.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

// One bar for several of the player's bundles, shown until the last has arrived.
class UIBundleLoading : public BundleWidget {
 public:
  std::vector<AssetBundleType> targetBundles;
  bool supportSilentLoad = false;
  bool showOnlyAtLock = false;  // only while the start waits for them
  bool useFadeEffect = false;
  float effectDuration = 0.25f;
  Ref<CanvasGroup> group;
  Ref<UIBundleLoadingReceiver> receiver;
  Ref<Text> caption;
  Ref<Animator> animator;  // may be missing
  FIELDS(UIBundleLoading, BundleWidget, targetBundles, supportSilentLoad, showOnlyAtLock, useFadeEffect, effectDuration,
         group, receiver, caption, animator)

  void Initialize();
  void SetBarValue(float value);
  void SetGroupState(bool shown) { ShowGroup(group, shown); }
  void StartEffect(bool show) { useFadeEffect ? FadeGroup(group, show, effectDuration) : SetGroupState(show); }
  void SetHandleState(AnimationState next);
  void UpdateCaption();

  void OnBundleLoadStarted(AssetBundleType type) override;
  void OnBundleLoadProgress(AssetBundleType type, float progress) override;
  void OnBundleLoadError(AssetBundleType type) override;
  void OnBundleLoaded() override;

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override { Initialize(); }
  void OnDisabled() override;

 private:
  // A list that is not empty also means that targetLoadCount is above 0, so ShowProgress can
  // divide by it.
  bool IsFollowing() const { return isInitialized && !silentLoad && !missing.empty(); }
  bool Follows(AssetBundleType type) const;
  void ShowProgress(float ofCurrent);

  bool isInitialized = false, silentLoad = false;
  std::vector<AssetBundleType> missing;
  int targetLoadCount = 0;  // missing at first
};

void UIBundleLoading::OnCreated() {
  SetGroupState(false);
  SetBarValue(0);
}

void UIBundleLoading::OnEnabled() {
  BundleWidget::OnEnabled();
  EventManager::languageChange.Add(this, &UIBundleLoading::UpdateCaption);
}

void UIBundleLoading::OnDisabled() {
  BundleWidget::OnDisabled();
  EventManager::languageChange.Remove(this, &UIBundleLoading::UpdateCaption);
}

void UIBundleLoading::Initialize() {
  Ref<AssetBundleManager> manager = AssetBundleManager::instance;
  // A failed condition leaves isInitialized false, so a later progress event tries again. Once it
  // has passed, the list is not built a second time.
  if (isInitialized || !manager || (showOnlyAtLock && !manager->LockedFromPlayerBundles())) return;
  isInitialized = true;
  silentLoad = supportSilentLoad;
  for (AssetBundleType type : targetBundles) {
    const auto* entry = manager->GetTargetBundle(type);
    // With showOnlyAtLock, bundles that need no lock or load silently are left out as well, since
    // the start does not wait for them.
    if (!entry || entry->IsLoaded() || (showOnlyAtLock && (!entry->RequireLock() || entry->SilentLoad()))) continue;
    missing.push_back(type);
    // One missing bundle that is not silent is enough to show the bar for the whole group.
    silentLoad = silentLoad && entry->SilentLoad();
  }
  // Fixed here as the divisor, while missing shrinks as bundles arrive.
  targetLoadCount = static_cast<int>(missing.size());
  if (missing.empty()) return;
  ShowProgress(0);
  StartEffect(!silentLoad);
  SetHandleState(AnimationState::Waiting);
}

void UIBundleLoading::SetBarValue(float value) { receiver->SetValue(value); }

void UIBundleLoading::ShowProgress(float ofCurrent) {
  // With 4 missing at first, 3 still missing and the current one half done, this gives (4 - 3 +
  // 0.5) / 4 = 0.375.
  SetBarValue((targetLoadCount - std::ssize(missing) + ofCurrent) / targetLoadCount);
}

void UIBundleLoading::SetHandleState(AnimationState next) {
  EnterState(next, animator);
  UpdateCaption();
}

void UIBundleLoading::UpdateCaption() { caption->text = StateCaption(); }

bool UIBundleLoading::Follows(AssetBundleType type) const {
  // Checks against the targets, not the missing ones, so progress of a target that was there from
  // the start counts too.
  return IsFollowing() && std::ranges::count(targetBundles, type) > 0;
}

void UIBundleLoading::OnBundleLoadStarted(AssetBundleType type) {
  // When already Loading, the start of the next bundle leaves the bar alone. After Waiting or
  // Error it enters Loading with nothing done of the current one.
  if (state != AnimationState::Loading) OnBundleLoadProgress(type, 0);
}

void UIBundleLoading::OnBundleLoadProgress(AssetBundleType type, float progress) {
  // The manager may not have been there, or not locked, at OnStart, so this catches up before the
  // event is judged.
  Initialize();
  if (!Follows(type)) return;
  if (state != AnimationState::Loading) SetHandleState(AnimationState::Loading);
  ShowProgress(progress);
}

void UIBundleLoading::OnBundleLoadError(AssetBundleType type) {
  if (Follows(type)) SetHandleState(AnimationState::Error);
}

void UIBundleLoading::OnBundleLoaded() {
  if (!IsFollowing()) return;
  // Several bundles may have arrived since the last event, so the whole list is checked. The bar
  // itself moves at the next progress event.
  std::erase_if(missing, HasArrived);
  if (missing.empty()) StartEffect(false);
}
}  // namespace UICanvas::Window
