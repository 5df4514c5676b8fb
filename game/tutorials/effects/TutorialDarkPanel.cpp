/*
 * Makes the dark panel from its template on first use, then fades that same copy in and out until
 * it is destroyed.
 */
#include "game/tutorials/effects/TutorialDarkPanel.h"

#include "game/tutorials/effects/TutorialSorting.h"

namespace GameTutorial::Effects {

Routine TutorialDarkPanel::ShowPanel(float duration, std::optional<float> alpha) {
  if (!darkPanel) CreateDarkPanel();
  // Set before the fade, which reads its target alpha once, as it starts.
  if (alpha) darkPanel->OverrideAlpha(alpha);
  darkPanel->SetEnabled(true);
  co_await darkPanel->FadeIn(SortingOrderOf(TutorialLayer::DarkPanel), duration);
}

Routine TutorialDarkPanel::HidePanel(float duration) {
  if (darkPanel) co_await darkPanel->FadeOut(duration);
  // The panel may have gone with its scene during the wait, so it is tested again.
  if (!darkPanel) co_return;
  darkPanel->OverrideAlpha(std::nullopt);
  darkPanel->SetEnabled(false);
}

void TutorialDarkPanel::CreateDarkPanel() {
  darkPanel = Copy(panelTemplate, transform);
  darkPanel->Activate();
}

void TutorialDarkPanel::DestroyDarkPanel() {
  if (darkPanel) Destroy(Ref(std::exchange(darkPanel, nullptr)->object));
}

}  // namespace GameTutorial::Effects
