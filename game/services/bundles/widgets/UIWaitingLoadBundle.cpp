/*
 * Shows how far a set of downloads has come and closes the window when they are done. SetTargets
 * stores the entries and, if there are some, starts the routine that refreshes text and receiver
 * until each entry is loaded and the window is open. Cancelling hides the window and raises an
 * event instead.
 */
#include "game/services/bundles/widgets/UIWaitingLoadBundle.h"

#include <algorithm>
#include <cmath>

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/text/LocalizationManager.h"
#include "game/services/bundles/widgets/UIBundleLoadingReceiver.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {
void UIWaitingLoadBundle::OnCreated() {
  AAutoOpenWindow::OnCreated();
  loadingProgressTxt->text = LocalizationManager::GetTextByKey("Preparing") + "...";
  receiver->SetValue(0);
  cancelBtn->onButtonClick.Add(this, &UIWaitingLoadBundle::OnClickCancel);
}

void UIWaitingLoadBundle::SetTargets(Targets targets) {
  animatorController->Play("Loading");
  targetData = std::move(targets);
  if (!targetData.empty()) OnAllBundlesDataFetched();
}

bool UIWaitingLoadBundle::IsAllBundlesDownloaded() const {
  // all_of is true for an empty list, so emptiness is tested first: no targets means not
  // downloaded.
  return !targetData.empty() && std::ranges::all_of(targetData, [](const auto& entry) { return entry->IsLoaded(); });
}

float UIWaitingLoadBundle::GetLoadedDataProgress() const {
  float share = 0;
  // Entries weigh the same whatever their size: progress of 1, 1, 0.5 and 0 gives 0.625. An empty
  // list skips the division and gives 0.
  for (const auto& entry : targetData) share += entry->DownloadProgress() / targetData.size();
  return share;
}

Routine UIWaitingLoadBundle::ShowProgress() {
  // Waiting for the opening as well keeps downloads that finish early from hiding a window that is
  // not open yet.
  while (!IsAllBundlesDownloaded() || !IsOpened()) {
    int percent = static_cast<int>(std::nearbyint(GetLoadedDataProgress() * 100));
    loadingProgressTxt->text =
        LocalizationManager::GetTextByKey("GooglePlayLoadingSaves") + "...(" + std::to_string(percent) + "%)";
    // Uses the rounded percentage so that the bar and the text agree.
    receiver->SetValue(percent / 100.0f);
    co_await RealSeconds(0.1f);
  }
  HideWindow(false);
}

void UIWaitingLoadBundle::OnClickCancel() {
  HideWindow(true);
  EventManager::TriggerEvent(GameEventType::ON_CANCEL_WAITING_LOAD_SAVED_PROGRESS);
}
}  // namespace UICanvas::Window
