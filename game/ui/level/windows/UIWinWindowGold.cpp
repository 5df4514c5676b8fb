/*
 * Plays the end of a won level: stars fly in, the gold is counted up, doubled where that applies,
 * and paid. StarsAnimation goes through this step by step, while StopEffect jumps to the result at
 * once. Both start from the gold of the kills, add the gold of the stars and end in PayOut;
 * isMoneyCheck tells StopEffect that the payment has been made. moneyValue is the figure on show
 * as well as the sum that is paid, so it must have stopped moving before PayOut or the reward for
 * an advert reads it.
 */
#include "game/combat/effects/EffectManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/FlyingReward.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/level/statistics/LevelResult.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/ui/framework/windows/adapters/WindowEffect.h"
#include "game/ui/level/windows/UIWinWindow.h"
#include "game/ui/level/windows/ending/LevelEnding.h"
#include "game/ui/level/windows/ending/LevelReports.h"
#include "runtime/Log.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

using Logic::Global::DataManager;
using Logic::Global::StatisticController;

namespace UICanvas::Window {

// Each count is waited for before the next step, because moneyValue changes until the count has
// ended. With 100 gold from kills, 50 for the stars and doubling active, the figure goes from 100
// to 150 to 300, and PayOut(100) pays the other 200.
Routine UIWinWindow::StarsAnimation(int activeStar) {
  using LevelEnding::badgeTime;
  StatisticController& statistics = StatisticController::Instance();
  int ofKills = statistics.CoinsValueInLevel();
  if (!IsSecret()) moneyValue = ofKills;
  amountActiveStar = activeStar;
  co_await Seconds(1.2f);
  startSpawner = SpawnStars(amountActiveStar);
  co_await startSpawner.End();
  // A secret level shows its stars and leaves here: it counts nothing, pays nothing and does not
  // reach OnStarsAnimationsCompleted.
  if (IsSecret()) co_return;

  ScaleTo(imageWinCoins, 1, 0.25f).Delay(0.5f).Loops(4, Tween::BackAndForth);
  co_await Seconds(0.1f);
  SoundsManager::PlaySound("GetDonateCoins");
  FlyStarGold();
  statistics.CoinsAmountForStars = CalculateRewardForStars(amountActiveStar, moneyValue);
  CountMoneyTo(moneyValue + statistics.CoinsAmountForStars);
  co_await counterMoneyChange.End();

  if (DataManager::instance->MoneyDoublingActive()) {
    LevelEnding::StrikeBadge(multiplierCoins);
    // Stored before the count starts, since moneyValue then climbs to the doubled sum: 150 is kept
    // here while the figure goes on to 300.
    statistics.CoinsAmountForX2 = moneyValue;
    CountMoneyTo(moneyValue * 2);
    co_await counterMoneyChange.End();
    ScaleTo(multiplierCoins->transform, 0, badgeTime);
    co_await Seconds(badgeTime);
  }
  PayOut(ofKills);
  co_await RealSeconds(0.5f);
  ShowDetailButtons();
  co_await Seconds(1);
  SoundsManager::StopSound("GetDonateCoins");
  OnStarsAnimationsCompleted();
}

// One after another; each begins a little before the last one has settled.
Tween UIWinWindow::SpawnStars(int count) {
  // The stars are created together, hidden, while the sequence is being built, and shown in turn
  // as it plays. One flight lasts 0.1 + 0.4 + 0.1 = 0.6 seconds and overlaps the next by 0.2, so
  // three stars take 1.4 seconds.
  Tween sequence = Tween::Sequence().Owner(this).Keep();
  for (int i = 0; i < count; i++) {
    if (i > 0) sequence.Wait(-0.2f);
    // The flag is read when the star's turn comes, so StopEffect also silences stars of a sequence
    // that is already running.
    sequence.Call([this] {
      if (startAnimationSoundsEnabled) SoundsManager::PlaySound("WinWindow_StartShown");
    });
    sequence.Append(AnimateStar(SpawnStar(*stars.at(static_cast<size_t>(i)))));
  }
  return sequence;
}

// It hangs on its place, so it follows a window that still springs up, or that rides with a moving camera.
Ref<SceneObject> UIWinWindow::SpawnStar(Image& slot) {
  Ref<SceneObject> star =
      EffectManager::GetContinuosEffect(EffectManager::EffectsType::Star, slot.transform.Position());
  // Stays hidden until AnimateStar's first step; otherwise stars still waiting for their turn
  // would already be seen in their places.
  star->SetActive(false);
  star->transform.SetParent(slot.transform, false);
  star->transform.SetLocalPosition({});
  star->transform.SetLocalRotation({});
  Ref<Sprite> sprite = star->Get<SpriteRenderer>()->sprite;
  // Makes the sprite as wide as its place is high: a height of 2 and a sprite 4 wide give 0.5. The
  // lower limit of 0.1 keeps a place without height from shrinking the star to nothing.
  float scale = sprite ? std::max(slot.rect.Height(), 0.1f) / sprite->Size().x : 4;
  star->transform.SetLocalScale({scale, scale, 1});
  DrawOverWindow(star);
  return star;
}

// It comes flying from before the screen and strikes its place.
Tween UIWinWindow::AnimateStar(Ref<SceneObject> star) {
  Ref<SpriteRenderer> look = star->Get<SpriteRenderer>();
  // Taken before the star is shrunk, because the sizes below are multiples of it: with a scale of
  // 0.5, size 10 gives 5 and the final 1.1 gives 0.55.
  Vector3 scale = star->transform.LocalScale();
  star->transform.SetLocalScale(scale * 0.3f);
  look->color.a = 0;
  // To who leaves early its flight would be a flash all over the screen.
  auto grow = [this, star, scale](float from, float to, float seconds) {
    // isMoneyCheck is read at each step of the tween, so a star already in flight is held to 1.1
    // as soon as the gold is paid. The limit also cuts off what the elastic end swings beyond 1.1.
    auto show = [this, star, scale](float size) {
      star->transform.SetLocalScale(scale * (isMoneyCheck ? std::min(size, 1.1f) : size));
    };
    return TweenValue(from, to, seconds, show).Owner(star);
  };
  return Tween::Sequence()
      .Call([star] { star->SetActive(true); })
      .Append(grow(0.3f, 10, 0.1f))
      .Join(FadeTo(look, 0.5f, 0.1f))
      .Append(grow(10, 0.3f, 0.4f))
      .Join(FadeTo(look, 1, 0.1f))
      .Append(grow(0.3f, 1.1f, 0.1f).Ease(Ease::OutElastic));
}

void UIWinWindow::FlyStarGold() {
  // One sideways swing for each star; the loop stops at three because there are no more entries.
  // For the left hand the swings are mirrored, so 5 becomes -5.
  constexpr float swings[] = {5, -0.5f, 5};
  float side = DataManager::instance->IsLeftHandControl() ? -1 : 1;
  Vector2 window = transform.Position(), target = coinPosition->Position();
  for (int i = 0; i < std::min(amountActiveStar, 3); i++) {
    Vector2 start = stars.at(static_cast<size_t>(i))->transform.Position();
    // With the window at (0, 0), a star at (2, 3) and the target at (-1, 5), the first flight
    // bends through (3 + 5, -2 - 10) = (8, -12).
    Vector2 middle = window + (start - target) + Vector2{swings[i] * side, -10};
    DrawOverWindow(Helper::FlyMoney({.startPos = start, .targetPos = target, .middlePos = middle}));
  }
}

void UIWinWindow::DrawOverWindow(Ref<SceneObject> effect) {
  // A missing effect is passed over, and one without a WindowEffect keeps the sorting it has.
  if (!effect) return;
  if (Ref sorted = effect->Get<UIWindowManager::Adapters::WindowEffect>()) sorted->SetParent(this);
}

int UIWinWindow::CalculateRewardForStars(int starsWon, int currentReward) const {
  return LevelResult::GoldForStars(starsWon, currentReward, previousScore == 0);
}

// Counts from whatever moneyValue is now, and each step writes moneyValue back. Whoever needs the
// old or the final sum has to read it before the call or after the end of counterMoneyChange.
void UIWinWindow::CountMoneyTo(int value) {
  auto show = [this](double shown) { SetMoneyText(static_cast<float>(shown)); };
  counterMoneyChange = TweenValue(moneyValue, value, LevelEnding::badgeTime, show).Owner(this);
}

void UIWinWindow::SetMoneyText(float value) {
  // The fraction is cut off, not rounded, so 149.9 shows as 149.
  moneyValue = static_cast<int>(value);
  coinsAmount->text = std::to_string(moneyValue);
}

// What the kills had brought when the counting began was paid with each of them, as is whoever falls meanwhile.
void UIWinWindow::PayOut(int ofKills) {
  // CoinsAmountForStars and the final moneyValue must be set before this is called; both callers
  // do so.
  StatisticController& statistics = StatisticController::Instance();
  isMoneyCheck = true;
  // Only what came on top of the kills is still owed: 300 on show with 100 from kills leaves 200.
  int due = moneyValue - ofKills;
  statistics.SetCoinsAmountEarnedByStars(statistics.CoinsAmountForStars);
  LevelResult::Paid();
  LevelEnding::PayGold(due);
  LogEndLevel();
  EventManager::endGameReceivedCoins();
}

void UIWinWindow::ShowDetailButtons() {
  ScaleTo(coinsIntoBtn->transform, 1, 0.3f).Ease(Ease::OutBack);
  ShowStarsHelpPanelToggle();
}

void UIWinWindow::LogEndLevel() {
  Ref<TankModeLevelLogic> tankLevel = TankModeLevelLogic::Instance;
  // A tank level goes by its own earlier statistics, a bonus level by isFirstWin, and other levels
  // by a previous score of 0.
  bool first = tankLevel ? tankLevel->InitialLevelstatistics == 0 : IsBonus() ? isFirstWin : previousScore == 0;
  Guarded("the report of a win", [&] {
    LevelAnalytics::BuiltInLevelCompleted();
    LevelAnalytics::Level_Complete(LevelAnalytics::LevelResult::Win, moneyValue, first);
  });
}

// The gold of a secret level is paid at once, and its stars bring none.
void UIWinWindow::StopEffect() {
  // The test comes before the exchange, so a secret level leaves isMoneyCheck alone. Otherwise the
  // first call sets it and goes on, and later calls, or one after StarsAnimation has paid, do
  // nothing.
  if (IsSecret() || std::exchange(isMoneyCheck, true)) return;
  StatisticController& statistics = StatisticController::Instance();
  // Must end before moneyValue is set anew, or its next step would write a half-counted sum over
  // the total.
  counterMoneyChange.Kill();
  winEffect.Stop();
  moneyValue = statistics.CoinsValueInLevel();
  if (!IsTestDrive()) amountActiveStar = score;  // also when the counting has not begun
  // Before the first 1.2 seconds are over there are no stars yet, so they are made now. At ten
  // times the speed, three of them take 0.14 seconds.
  if (!startSpawner) startSpawner = SpawnStars(amountActiveStar);
  startSpawner.TimeScale(10);
  startAnimationSoundsEnabled = false;

  statistics.CoinsAmountForStars = CalculateRewardForStars(amountActiveStar, moneyValue);
  int total = moneyValue + statistics.CoinsAmountForStars;
  if (DataManager::instance->MoneyDoublingActive()) {
    // Holds the sum before doubling, as in StarsAnimation: 150 is noted and 300 is shown. The
    // badge is put away because the total appears already doubled.
    statistics.CoinsAmountForX2 = total;
    total *= 2;
    multiplierCoins->SetActive(false);
    multiplierCoins->transform.SetLocalScale({});
  }
  SoundsManager::StopSound("GetDonateCoins");
  SetMoneyText(static_cast<float>(total));
  PayOut(statistics.CoinsValueInLevel());
  ShowDetailButtons();
}

void UIWinWindow::CheckAdStatus() {
  // The button needs an offer, a loaded advert and a player who may double by advert. Once the
  // reward has been received, checkLock keeps it hidden; a bonus level won before and a test drive
  // do not offer it. Without a GamePurchaseManager no advert counts as loaded.
  LevelEnding::Reporting("Win window error ->", [this] {
    if (doubleVideoRewardRecieved) checkLock = true;
    bool isOffered = !checkLock && !(IsBonus() && !isFirstWin) && !IsTestDrive();
    bool isLoaded = GamePurchaseManager::instance && GamePurchaseManager::instance->CheckCampaignAdStatus();
    btnAds->object.SetActive(isOffered && isLoaded && LevelEnding::MayDoubleByAdvert());
  });
}

void UIWinWindow::OnButtonClickMultiplierMoney() {
  // Comes first so that the counting is cut short and moneyValue is the full sum when it is handed
  // over as the reward for a player who leaves.
  StopEffect();
  LevelEnding::WatchToDouble(
      this, [this] { AdRewarded(); }, moneyValue);
}

void UIWinWindow::AdRewarded() {
  DoubleVideoReward();
  LevelEnding::CountDoublingAdvert();
}

void UIWinWindow::DoubleVideoReward() {
  // The reward is given once; a second call ends here, before anything is paid or reported.
  if (std::exchange(doubleVideoRewardRecieved, true)) return;
  // Payment and reports read moneyValue before MultiplierMoney counts it up: with 150 on show, 150
  // more is paid and the figure then goes to 300.
  LevelEnding::PayGold(moneyValue);
  GameMessages::GameWinDoubling(static_cast<float>(moneyValue));
  LevelHooks::AdWatched("Win", moneyValue);
  LevelAnalytics::Reward_ad(LevelAnalytics::RewardedAdSource::DoubleCoinsInLevel, moneyValue);
  StartRoutine(MultiplierMoney());
}

Routine UIWinWindow::MultiplierMoney() {
  LevelEnding::Reporting("Level win doubling error ->", [this] {
    if (Ref<Image> badge = multiplierCoins->Get<Image>(); badge && x2Ads) badge->sprite = x2Ads;
    LevelEnding::StrikeBadge(multiplierCoins);
    // Added, not set, because a player with doubling active already has an amount here: 150 from
    // the first doubling and 300 from the advert make 450, with 600 on show.
    StatisticController::Instance().CoinsAmountForX2 += moneyValue;
    CountMoneyTo(moneyValue * 2);
    ScaleTo(btnAds, 0, LevelEnding::badgeTime);
  });
  // The badge takes half of this second to strike and stays for the other half before it shrinks
  // away.
  co_await Seconds(1);
  ScaleTo(multiplierCoins->transform, 0, LevelEnding::badgeTime);
}

}  // namespace UICanvas::Window
