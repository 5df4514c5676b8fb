/*
 * Fills the panel with a booster's description and starts its effects; Close stops them, plays a
 * click and tells the owner through OnClose.
 */
#include "game/abilities/boosters/windows/UIBoosterInfoPresenter.h"
#include "game/abilities/boosters/catalogue/BoosterData.h"
#include "game/core/sound/SoundsManager.h"
#include "game/ui/framework/widgets/effects/UIEffectControl.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"

namespace Logic::Boosters::UI {

void UIBoosterInfoPresenter::Present(const BoosterData& booster) {
  descriptionLabel->text = booster.LocalizedDescription();
  Get<UIEffectControl>()->StartEffects();
  // Present can run again on the same panel. Without the clearing, listeners would add up and one
  // click would call Close several times.
  closeButton->clicked.Clear();
  closeButton->clicked.Add(this, &UIBoosterInfoPresenter::Close);
  closeButton->interactable = true;
  isShown = true;
}

void UIBoosterInfoPresenter::Close() {
  // A repeated Close does not stop the effects again, though the click and OnClose still follow.
  if (std::exchange(isShown, false)) Get<UIEffectControl>()->StopEffects();  // also while it is still growing
  SoundsManager::PlaySound("Click");
  closeButton->interactable = false;
  if (OnClose) OnClose();
}

}  // namespace Logic::Boosters::UI
