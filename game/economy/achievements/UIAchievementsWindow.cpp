/*
 * Shows the count of achieved entries, builds the rows and pays the rewards. A plain reward goes
 * from the slot through RecieveReward to Pay; a doubled one goes by way of an advert and
 * RewardVideoCallback to the same Pay. Pay books the currency at once through Grant, and
 * CoinsEffect afterwards is display alone, with coinsBeingRecieved raised until it ends.
 */
#include "game/economy/achievements/UIAchievementsWindow.h"

#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/rewards/AchievementData.h"
#include "game/economy/achievements/UIAchievementsDoubleItem.h"
#include "game/economy/achievements/UIAchievementsSlot.h"
#include "game/economy/achievements/UIAchievementsWindowInfo.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/widgets/effects/UIEffectControl.h"
#include "game/ui/level/windows/ending/LevelEnding.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/text/Format.h"

namespace UICanvas::Window {
void UIAchievementsWindow::OnCreated() {
  AWindowBase::OnCreated();
  instance = this;
}

void UIAchievementsWindow::OnStart() {
  AWindowBase::OnStart();
  StartRoutine(Open(Logic::Global::AchievementManager::Instance().GetAchievementListForWindow()));
}

// The window may go while coins still fly, before CoinsEffect has done its last steps, so the
// sound and this window's hold on the panels are ended here as well.
void UIAchievementsWindow::OnDestroyed() {
  AWindowBase::OnDestroyed();
  instance = nullptr;
  SoundsManager::StopSound("GetDonateCoins");
  CurrencyPanels::ForEach([this](ACurrencyPanel& panel) { panel.AutoRefreshDisabler().TryDeactivate(Id()); });
}

// The list is taken by value because the routine still needs it after its waits, when a reference
// to the caller's temporary would be dead.
Routine UIAchievementsWindow::Open(Achievements all) {
  int total = static_cast<int>(all.size());
  auto achieved = std::ranges::count_if(all, [](Ref<AchievementData> each) { return each->isAchieved; });
  // Captures the numbers by value, for the tween calls it after this scope has moved on. With 10
  // of 40 achieved, a share of 0.5 fills the bar to 0.125 and writes "5/40". An empty list is
  // caught before the division.
  auto count = [this, total, achieved](float share) {
    gotAchievementsProgressBar->fill = total == 0 ? 0 : share * achieved / total;
    gotAchievementsProgressLabel->text = Format("{0}/{1}", static_cast<int>(share * achieved), total);
  };
  count(0);
  co_await RealSeconds(0.2f);
  TweenValue(0.0f, 1, 0.4f, count).Clock(Clock::Real).Owner(this);
  // Half the length of the tween, so the rows appear while the count is still running.
  co_await RealSeconds(0.2f);
  LoadList(all);
}

void UIAchievementsWindow::LoadList(const Achievements& all) {
  // Takes two at a time: five achievements make the rows 0 and 1, 2 and 3, then 4 with a null
  // second, which hides that cell.
  for (size_t first = 0; first < all.size(); first += 2)
    Copy(rowTemplate, rowsHolder)
        ->Show(this, {all[first], first + 1 < all.size() ? all[first + 1] : nullptr}, first == 0);
  // The list is dropped by 1400 and slides back up to a local height of 0, whatever its height was
  // before.
  Vector3 place = listParent->LocalPosition();
  listParent->SetLocalPosition({place.x, place.y - 1400, 0});
  MoveLocalYTo(listParent, 0, 0.2f).Clock(Clock::Real);
}

Ref<Sprite> UIAchievementsWindow::GetIcon(const AchievementData& achievement) const {
  Ref<Sprite> icon = SpriteSheet(iconsAtlas).GetSprite(achievement.achievementImageLoadPath);
  // A missing picture is only reported; the caller gets the null sprite.
  if (!icon) GameMessages::Warn(Format("There is no achievement icon for {0}!!", ToText(achievement.achievementType)));
  return icon;
}

void UIAchievementsWindow::RecieveReward(const AchievementData& achievement, Vector2 startPos) {
  if (!coinsBeingRecieved) Pay(achievement, startPos, false);
}

void UIAchievementsWindow::RequestDoubling(Ref<UIAchievementsSlot> caller) {
  rewardedAdsCaller = caller;
  // The advert can outlast the window. The callback therefore holds the achievement itself, and if
  // the window is gone it grants the reward directly, without the coin effect.
  auto reward = [window = Ref(this), achievement = caller->Data()] {
    window ? window->RewardVideoCallback() : Grant(*achievement, true);
    LevelEnding::CountDoublingAdvert();
  };
  GamePurchaseManager::instance->ShowRewardedAd(reward, {});
}

// An advert pays once, and only for a slot that has asked for it.
void UIAchievementsWindow::RewardVideoCallback() {
  Ref<UIAchievementsSlot> slot = std::exchange(rewardedAdsCaller, nullptr);
  if (!slot) return;
  Pay(*slot->Data(), slot->doubleRewardButton->transform.Position(), true);
  slot->ShowButtons();
}

// The order matters: the panel's automatic refresh is held before Grant changes the balance, so
// that the counter can rise with the flying coins and not ahead of them.
void UIAchievementsWindow::Pay(const AchievementData& achievement, Vector2 startPos, bool isDoubling) {
  coinsBeingRecieved = true;
  if (Ref counter = CurrencyPanels::Currency(achievement.rewardCurrency)) counter->AutoRefreshDisabler().Activate(Id());
  Grant(achievement, isDoubling);
  StartRoutine(CoinsEffect(achievement.rewardCurrency, achievement.completionReward, startPos));
}

// Static, so that it works after the window has closed. An achievement without an ID still pays
// its currency, but nothing is marked and no event is raised.
void UIAchievementsWindow::Grant(const AchievementData& achievement, bool isDoubling) {
  GameCurrencyManager::Instance().AddCurrency(achievement.rewardCurrency, achievement.completionReward);
  if (achievement.achievementID.empty()) return;
  auto& manager = Logic::Global::AchievementManager::Instance();
  if (isDoubling)
    manager.AchievementDoubled(achievement.achievementID);
  else
    manager.AchievementRecieved(achievement.achievementID);
  EventManager::achievementRewardRecieved();
}

Routine UIAchievementsWindow::CoinsEffect(Model::CurrencyType currency, int coinToAdd, Vector2 rewardStartPos) {
  // Waits for focus, so that the coins don't fly unseen while the player is elsewhere. The reward
  // is already booked by then.
  co_await Until([] { return Lifecycle::hasFocus; });
  co_await RealSeconds(0.1f);
  SoundsManager::PlaySound("GetDonateCoins");
  Ref counter = CurrencyPanels::Currency(currency);
  if (counter) counter->StartFlyEffect(coinToAdd, rewardStartPos, true, {}, false, true);
  co_await RealSeconds(1.5f);
  SoundsManager::StopSound("GetDonateCoins");
  if (counter) counter->AutoRefreshDisabler().TryDeactivate(Id());
  // Lowered last, at least 1.6 seconds after Pay; until then the slots ignore presses on their
  // reward buttons.
  coinsBeingRecieved = false;
}

void UIAchievementsWindow::OnButtonClickCloseWindow() {
  // While the info panel is up, the first press closes just the panel, and a later one closes the
  // window.
  if (!infoWindow->effectControl->EffectIsOver()) return infoWindow->effectControl->StopEffects();
  AWindowBase::OnButtonClickCloseWindow();
}
}  // namespace UICanvas::Window
