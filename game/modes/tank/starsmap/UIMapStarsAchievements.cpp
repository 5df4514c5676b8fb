/*
 * Draws one star reward of a map page and handles the tap that collects it. ShowPage sets the page
 * that the later calls work on, and Refresh shows its progress and state. A tap on an earned
 * reward starts the payment effects, pays through StarsMapRewards and refreshes again.
 */
#include "game/modes/tank/starsmap/UIMapStarsAchievements.h"

#include "game/combat/effects/EffectManager.h"
#include "game/modes/tank/starsmap/StarsMapRewards.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/widgets/notices/UITips.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"

namespace Logic::Global::GameMode::TankMode {

void UIMapStarsAchievements::OnCreated() { button->clicked.Add(this, &UIMapStarsAchievements::OnClick); }

void UIMapStarsAchievements::ShowPage(int page) {
  pageId = page;
  // 15 stars of 20 give 0.75. More stars than needed give over 1, which Refresh caps for the bar.
  Refresh(static_cast<float>(StarsMapRewards::GetStarsForCurrentBlock(page)) /
          static_cast<float>(StarsMapRewards::StarsForAchievements.at(achievementId)));
}

void UIMapStarsAchievements::Refresh(float progress) {
  // Ends the earlier tween, or two of them would write to the same fill when pages change quickly.
  fillTween.Kill();
  fillTween = FieldTo(starProgress, &Image::fill, std::min(progress, 1.0f), 0.5f);
  bool waits = StarsMapRewards::IsRewardWaiting(achievementId, pageId);
  glow->SetActive(waits);
  notifyIcon->SetActive(waits);
  recievedIcon->SetActive(StarsMapRewards::IsRewardReceived(achievementId, pageId));
  // Stands before the early return, so the glow also stops turning when the reward has been
  // collected or another page is shown.
  glowRotateTween.Kill();
  if (!waits) return;
  glow->transform.SetLocalAngle(0);
  // Every loop adds its turn to the last, so the glow goes on turning and does not jump back.
  glowRotateTween = Spin(glow->transform, -10, 0.4f).Ease(Ease::Linear).Loops(Tween::Endless, Tween::AddingUp);
}

void UIMapStarsAchievements::OnClick() {
  if (StarsMapRewards::IsRewardReceived(achievementId, pageId)) return;
  if (!StarsMapRewards::CanGetReward(achievementId, pageId)) return tips->Show();
  // The counter is held before the money is added, or it could show the new sum before the coins
  // arrive.
  ShowPayment(StarsMapRewards::GetReawrdForPage(achievementId, pageId));
  StarsMapRewards::GiveReward(achievementId, pageId);
  // An earned reward has a full bar, so 1 needs no count. It follows GiveReward, so that the paid
  // mark is already there to be read.
  Refresh(1);
}

// The counter follows the flying coins, not the purse, until they have arrived.
void UIMapStarsAchievements::ShowPayment(int gold) {
  Vector2 place{transform.Position().x, transform.Position().y};
  if (auto counter = CurrencyPanels::Gold()) {
    // The hold is taken under this object's id. The callback carries a copy of the id, so it can
    // release the hold even if this widget is gone by then.
    counter->AutoRefreshDisabler().Activate(object.Id());
    counter->StartFlyEffect(gold, place, true, [counter, id = object.Id()] {
      if (counter) counter->AutoRefreshDisabler().TryDeactivate(id);
    });
  }
  // Shown even where there is no gold counter for the coins to fly to.
  EffectManager::PlayPopUpTextEffect(place + Vector2{0, 1}, 0.012f, std::to_string(gold), 3, false, true);
}

}  // namespace Logic::Global::GameMode::TankMode
