/*
 * Runs the first gift in the main menu: it shows the time left, beckons once the timer has run
 * out, and pays the presents when pressed. OnStart fetches the timer and sets the first state;
 * after that, events about ticks, completion, server time, language and loaded saves keep it
 * current. A press goes through CheckStateGift, which either shows the tip or grants the presents,
 * opens the chest window and fades the gift out. Two saved keys outlast the session, one for
 * having appeared and one for having been opened.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/records/CurrencyType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/display/RewardDataFactory.h"
#include "game/economy/rewards/PrizeGiving.h"
#include "game/economy/rewards/windows/UIPresentsWindow.h"
#include "game/meta/progression/comics/ComicsManager.h"
#include "game/meta/progression/event/presents/PresentRewardModel.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/windows/UITicketIndicator.h"
#include "game/services/timers/MainMenuGiftTimer.h"
#include "game/services/timers/TimerManager.h"
#include "game/services/timers/TimerQueries.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/widgets/notices/UITips.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/Log.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Component.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"
#include "runtime/time/Curve.h"

class Hashtable;
namespace Logic::Global::Timers {
class Timer;
}

// A present in the main menu for a new player. It can be opened once, when its timer has run out.
class UIMainMenuFirstGift : public Component {
 public:
  using Presents = std::vector<Ref<Logic::Global::GameEvents::PresentRewardModel>>;

  Ref<Image> giftImage;
  Ref<Text> giftText;
  float durationImageShowAnimation = 1, durationTextShowAnimation = 1;
  Curve imageShowAnimationCurve = Curve::Line(0, 1), textShowAnimationCurve = Curve::Line(0, 1);
  Ref<UITips> tips;
  Presents rewards;
  Ref<SceneObject> notificationBadge;
  FIELDS(UIMainMenuFirstGift, Component, giftImage, giftText, durationImageShowAnimation, durationTextShowAnimation,
         imageShowAnimationCurve, textShowAnimationCurve, tips, rewards, notificationBadge)

  static bool IsRewardTaken();
  static void OverrideReward(int state);

  void OnButtonClickGift() { CheckStateGift(); }
  OPERATIONS(Component, OnButtonClickGift)
  void ShowTips();
  void HideTips(bool immediately);
  void GivePresentReward(const Presents& presents);

  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void Appear();
  void SetBeckoning(bool beckons);
  void BeckonWhenDue();
  void OnTimerTick(const Hashtable& args);
  void OnTimerCompleted(const Hashtable& args);
  void OnServerTimeSynced(const Hashtable&) { BeckonWhenDue(); }
  void OnLanguageChanged();
  void OnSaveGameLoaded();
  void CheckStateGift();
  void HideGift();

  // Null until OnStart fetches it, and not fetched at all if the gift was already taken.
  Ref<Logic::Global::Timers::Timer> selfTimer;
};

namespace {
using Logic::Global::GameEvents::PresentRewardModel;
using Logic::Global::GameEvents::UIPresentsWindow;
constexpr const char* giftOpenedKey = "MainMenuFirstGiftIsOpened";
constexpr const char* giftAppearedKey = "MainMenuFirstGift";

// It waits for the coins from the present's card.
void StopCounter(Ref<ACurrencyPanel> counter) {
  if (counter) counter->SetAutoRefresh(false);
}

void GrantPresent(PresentRewardModel& present) {
  using enum PresentRewardModel::RewardType;
  int amount = present.Amount();
  // Gold, jewels and tickets stop their counter before they are paid, since a counter that still
  // refreshed could show the new sum before the flight arrives.
  switch (present.rewardType) {
    case Gold: StopCounter(CurrencyPanels::Gold()); return Prizes::Progress().AddMoney(amount, true);
    case Jewel:
      StopCounter(CurrencyPanels::Jewel());
      return GameCurrencyManager::instance->AddCurrency(Model::CurrencyType::Jewel, amount);
    case Ticket: StopCounter(CurrencyPanels::Tickets()); return EndlessAccessModule::PurchaseTickets(amount);
    case Skills: return Prizes::SkillStock().AddSkillAsPrize(present.skillType, amount);
    case Armour: return Prizes::Wardrobe().BuyEntireSet(present.armourSetData, true);
    case TowerWeapon: return Prizes::TowerStock().AddWeaponsAsPrize(present.towerWeaponType, amount);
    case Projectiles: return Prizes::Give(present.GetProjectileType(), amount);
    case GroundDefence: return Prizes::DefenceStock().AddDefenceAsPrize(present.groundDefenceType, amount);
    case Artifact: return;
  }
}

void ShowPresents(UIPresentsWindow& window, const UIMainMenuFirstGift::Presents& presents) {
  // The function holds a Ref to the window because a card may ask for the button after this method
  // has returned.
  auto shopButton = [shown = Ref(window)] { return shown->ShopButtonOverlay(); };
  std::vector<RewardData> cards;
  for (Ref<PresentRewardModel> present : presents)
    if (std::optional card = RewardDataFactory::GetRewardData(present, shopButton)) cards.push_back(*card);
  window.Initialize(cards, window.chestPrefabs.Box, true);
  // Closing sets all counters refreshing again, so one that GrantPresent stopped does not stay at
  // its old amount.
  window.Closed.Add(Ref(window), [](IWindow&) {
    CurrencyPanels::ForEach([](ACurrencyPanel& counter) { counter.SetAutoRefresh(true); });
  });
}
}  // namespace

bool UIMainMenuFirstGift::IsRewardTaken() { return Saved::Has(giftOpenedKey); }

// 1 marks the gift as opened, 0 makes it unopened again, and other numbers change nothing.
// IsRewardTaken looks at the key's presence, not its value.
void UIMainMenuFirstGift::OverrideReward(int state) {
  if (state == 1) Saved::SetInt(giftOpenedKey, 1);
  if (state == 0) Saved::Remove(giftOpenedKey);
}

// Each listener added here has its counterpart in OnDisabled. A new one belongs in both, or it
// would still be called on a disabled object.
void UIMainMenuFirstGift::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_TIMER_TICK, this, &Self::OnTimerTick);
  EventManager::AddListener(GameEventType::ON_TIMER_COMPLETED, this, &Self::OnTimerCompleted);
  EventManager::AddListener(GameEventType::ON_SERVER_TIME_SYNCED, this, &Self::OnServerTimeSynced);
  EventManager::savegameLoaded.Add(this, &Self::OnSaveGameLoaded);
  EventManager::languageChange.Add(this, &Self::OnLanguageChanged);
}

void UIMainMenuFirstGift::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_TIMER_TICK, this, &Self::OnTimerTick);
  EventManager::RemoveListener(GameEventType::ON_TIMER_COMPLETED, this, &Self::OnTimerCompleted);
  EventManager::RemoveListener(GameEventType::ON_SERVER_TIME_SYNCED, this, &Self::OnServerTimeSynced);
  EventManager::savegameLoaded.Remove(this, &Self::OnSaveGameLoaded);
  EventManager::languageChange.Remove(this, &Self::OnLanguageChanged);
}

void UIMainMenuFirstGift::OnStart() {
  if (IsRewardTaken()) return object.SetActive(false);
  // The entrance plays once, as Appear writes the key, and only after the pre-intro comic. Until
  // then the gift stands there without it and the key stays unwritten, so a later start can still
  // play it.
  if (!Saved::Has(giftAppearedKey) && ComicsManager::Instance().IsComicsAlreadyPlayed(ComicsStoryType::PreIntro))
    Appear();
  HideTips(true);
  // Beckoning starts switched off; BeckonWhenDue below turns it on, so a timer that ended earlier
  // needs no new event to be noticed.
  SetBeckoning(false);
  selfTimer = Logic::Global::Timers::TimerManager::Instance().GetTimer<Logic::Global::Timers::MainMenuGiftTimer>();
  giftText->text = selfTimer->FormatTimespan();
  BeckonWhenDue();
}

void UIMainMenuFirstGift::Appear() {
  Saved::SetInt(giftAppearedKey, 1);
  // Image and text start at scale 0 and grow to 1, each over its own time and curve.
  giftImage->transform.SetLocalScale({});
  giftText->transform.SetLocalScale({});
  ScaleTo(giftImage->transform, 1, durationImageShowAnimation).Ease(imageShowAnimationCurve);
  ScaleTo(giftText->transform, 1, durationTextShowAnimation).Ease(textShowAnimationCurve);
}

void UIMainMenuFirstGift::SetBeckoning(bool beckons) {
  Get<Animator>()->SetEnabled(beckons);
  notificationBadge->SetActive(beckons);
}

void UIMainMenuFirstGift::BeckonWhenDue() {
  // The server time may be synced before OnStart has fetched the timer, and then nothing changes.
  // This method only switches the beckoning on, never off.
  if (IsValid(selfTimer) && !IsRunning(selfTimer)) SetBeckoning(true);
}

void UIMainMenuFirstGift::OnTimerTick(const Hashtable& args) {
  // The tick event is not bound to one timer, so those of others are sifted out here.
  if (IsAbout(args, selfTimer)) giftText->text = selfTimer->FormatTimespan();
}

void UIMainMenuFirstGift::OnTimerCompleted(const Hashtable& args) {
  if (!IsAbout(args, selfTimer)) return;
  SetBeckoning(true);
  HideTips(false);
}

void UIMainMenuFirstGift::OnLanguageChanged() { tips->SetText(); }

void UIMainMenuFirstGift::OnSaveGameLoaded() {
  // A loaded save may hold a gift that was already opened; the button then leaves without paying.
  if (!IsRewardTaken()) return;
  HideTips(true);
  HideGift();
}

void UIMainMenuFirstGift::ShowTips() { tips->Show(); }

void UIMainMenuFirstGift::HideTips(bool immediately) { tips->Hide(immediately); }

void UIMainMenuFirstGift::CheckStateGift() {
  // During the fade the object is still active, so a second press has to end here.
  if (IsRewardTaken()) return;
  if (IsRunning(selfTimer)) return ShowTips();
  GivePresentReward(rewards);
  HideGift();
  // This must be written before the fade ends, because the last step of HideGift reads it to
  // decide whether the object is switched off.
  OverrideReward(1);
}

void UIMainMenuFirstGift::GivePresentReward(const Presents& presents) {
  if (presents.empty())
    return Log::Error(Format("[EVENT] Reward not found for {0}", Prizes::Progress().LastOpenedLevel));
  // The payment comes before the window, so it does not depend on the cards being shown or closed.
  for (Ref<PresentRewardModel> present : presents) GrantPresent(*present);
  WindowManager::CreateWindowImmediate(WindowHandler::RewardsChestWindow,
                                       [presents](UIPresentsWindow& window) { ShowPresents(window, presents); });
}

void UIMainMenuFirstGift::HideGift() {
  FadeTo(giftText, 0, durationImageShowAnimation);
  // Only the image's fade carries the end step; the text fades over the same duration, so it is
  // not cut short.
  FadeTo(giftImage, 0, durationImageShowAnimation).OnEnd([this] { object.SetActive(!IsRewardTaken()); });
}
