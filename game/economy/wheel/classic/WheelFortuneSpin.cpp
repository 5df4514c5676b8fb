// The spin of the classic wheel, and its prize.
#include <ranges>

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/CurrencyType.h"
#include "game/data/records/rewards/WheelFortuneData.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/display/UIFlyingReward.h"
#include "game/economy/rewards/PrizeGiving.h"
#include "game/economy/wheel/classic/UIWheelFortune.h"
#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/meta/progression/WheelFortuneManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallIAPLogic.h"
#include "game/services/saves/AutosavegameManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/storage/Saved.h"

namespace {
using WonKind = WheelFortunePrizeType::PrizeType;
// Saved at the first spin ever; until then the wheel is sent to the sector with index 6, whatever
// the chances.
constexpr const char* firstSpinKey = "WheelPreSpinReceived";
constexpr int sectorOfFirstSpin = 6;
// Whole turns do not change where the wheel stops: a sector at 90 degrees gives the target 1530.
constexpr float spinSeconds = 4, extraTurns = 4 * 360;

struct PrizeWording {
  const char* captionKey;
  const char* inReports;
};
// Each kind that GrantSectorPrize can fail on needs an entry, since its handler reads this with
// at(), which throws for a missing key.
const std::map<WonKind, PrizeWording> prizeWordings = {{WonKind::Projectile, {"Shells", "projectile"}},
                                                       {WonKind::Gold, {"Coins", "gold"}},
                                                       {WonKind::Clothe, {"Armour", "clothe"}},
                                                       {WonKind::Skill, {"Skills", "skill"}},
                                                       {WonKind::WeaponTower, {"Weapons", "weaponTower"}},
                                                       {WonKind::Defend, {"Protection", "towerDefend"}},
                                                       {WonKind::GameCurrency, {"JewelName", "jewel"}}};

// Null for goods, which is how Win and OnButtonclickTakePrize tell them from money.
Ref<UICanvas::Window::UICurrencyIndicator> CounterFor(WonKind kind) {
  if (kind == WonKind::Gold) return CurrencyPanels::Gold();
  return kind == WonKind::GameCurrency ? CurrencyPanels::Jewel() : nullptr;
}

template <class Type>
Type TypeOf(const WheelFortuneSectorPrize& won) {
  return FromText<Type>(won.name).value();
}

// A failure is reported and goes no further, so Win still shows its window and SpinTo still comes
// to unlock the buttons.
void GrantSectorPrize(const WheelFortuneSectorPrize& won) try {
  switch (won.prizeType) {
    case WonKind::Projectile: return Prizes::Give(TypeOf<ProjectileType>(won), won.amount);
    case WonKind::Skill: return Prizes::Give(TypeOf<SkillType>(won), won.amount);
    case WonKind::WeaponTower: return Prizes::Give(TypeOf<TowerWeaponType>(won), won.amount);
    case WonKind::Defend: return Prizes::Give(TypeOf<GroundDefenceType>(won), won.amount);
    case WonKind::Clothe: return Prizes::GiveClothes(won.index, TypeOf<CharacterBodyRegion>(won));
    case WonKind::Gold: return Prizes::Progress().AddMoney(won.amount, true);
    case WonKind::GameCurrency:
      return GameCurrencyManager::instance->AddCurrency(Model::CurrencyType::Jewel, won.amount);
    default: return;
  }
} catch (const std::exception& error) {
  GameMessages::Report(std::string("WheelFortune problem with ") + prizeWordings.at(won.prizeType).inReports + " " +
                       error.what());
}
}  // namespace

void UIWheelFortune::Spin(bool isAfterAds) {
  // The key is read before the next line writes it, or no spin would count as the first.
  int target = Saved::Has(firstSpinKey) ? ChooseSector(isAfterAds) : sectorOfFirstSpin;
  Saved::SetInt(firstSpinKey, 1);
  if (indexWinPrize >= 0) Highlight(indexWinPrize, false);
  WheelFortuneManager::Instance().ClearPrizes();
  StartRoutine(SpinTo(Sector(target).angle + extraTurns));
}

// Returns a weight, not a sector; a weight that several slots share comes up in proportion to
// their sum. With chances 10, 20, 20 and 50 and a draw of 25, the 10 is passed and leaves 15, and
// the first 20 is returned. The variant must have at least one slot.
float UIWheelFortune::DrawChance() const {
  std::vector<float> chance;
  float sum = 0;
  for (const WheelFortunePrize& slot : variant->prizeSlots) sum += chance.emplace_back(slot.chanceWin);
  std::ranges::sort(chance);
  float draw = Random::Shared().Value() * sum;
  for (float weight : chance) {
    if (weight > draw) return weight;
    draw -= weight;
  }
  // Reached when the draw comes to the whole sum, or rounding leaves a rest; the largest weight
  // then takes it.
  return chance.back();
}

// When all sectors of the drawn weight are taken, any other will do.
int UIWheelFortune::ChooseSector(bool isAfterAds) const {
  float weight = DrawChance();
  std::vector<int> open, candidates;
  for (int index = 0; index < std::ssize(prize); index++) {
    if (Sector(index).isTaken) continue;
    open.push_back(index);
    const WheelFortunePrize& slot = variant->prizeSlots.at(index);
    // After an advert the drawn weight plays no part: every open sector that its slot does not bar
    // is a candidate.
    if (isAfterAds ? !slot.dondChooseAfterAsd : slot.chanceWin == weight) candidates.push_back(index);
  }
  return Helper::GetRandom(candidates.empty() ? open : candidates);
}

void UIWheelFortune::SetSpinning(bool isSpin) {
  isButtonSpinClick = isSpin;
  for (Ref<Button> button : btns) button->interactable = !isSpin;
  EventManager::TriggerEvent(GameEventType::ON_WHEELFORTUNE_SPIN, {{"isSpin", isSpin}});
  if (Ref<UIOverlayShopButton> overlay = shopButtonOverlay.Window()) overlay->ShopButton().SetIsInteractable(!isSpin);
}

Routine UIWheelFortune::SpinTo(float target) {
  SetSpinning(true);
  if (PlayerTasksManager::instance)
    PlayerTasksManager::instance->SavePlayerTasksStatistics(PlayerTasks::SpinWheelFortune, 1);
  float start = wheelRotation->LocalAngle();
  int last = SectorUnderArrow(), beforeLast = last;
  for (float time = 0; time < spinSeconds; time += Time::frame) {
    wheelRotation->SetLocalAngle(start + (target - start) * animationCurve.At(time / spinSeconds));
    // Clicks when a new sector comes under the arrow, but not on a return to the one just left, so
    // a wheel that wavers between two sectors stays quiet. From 3 to 4 it clicks, back to 3 it
    // does not, on to 5 it does.
    if (int sector = SectorUnderArrow(); sector != last && sector != beforeLast) {
      beforeLast = std::exchange(last, sector);
      SoundsManager::PlaySound(spinnerClickSound);
    }
    co_await NextFrame();
  }
  // The loop ends before the curve is read at 1, so the exact angle is set here, for the sector
  // under the arrow to be the right one.
  wheelRotation->SetLocalAngle(target);
  co_await Seconds(0.5f);
  // What is paid is read off the wheel, not taken from ChooseSector, so each sector's angle must
  // agree with where it is drawn.
  Win(SectorUnderArrow());
  co_await Seconds(1);
  if (std::exchange(isSpecialBtnsHide, false)) SlideGoldButton(530);
  SetSpinning(false);
  CheckADStatus();
}

int UIWheelFortune::SectorUnderArrow() const {
  Vector2 tip = arrow->Child(0)->Position();
  // Measured from the amount labels, which stand for their sectors; of two that are equally near,
  // the lower index wins.
  auto distance = [&](int index) { return Distance(Vector2(AmountOf(index)->transform.Position()), tip); };
  return std::ranges::min(std::views::iota(0, static_cast<int>(prize.size())), {}, distance);
}

void UIWheelFortune::Highlight(int index, bool isOn) {
  Ref<Image> highlight = prize.at(index)->transform.Child(2)->Get<Image>();
  if (isOn) highlight->object.SetActive(true);
  FadeTo(highlight, isOn ? 1 : 0, isOn ? 1 : 0.5f);
}

void UIWheelFortune::Win(int index) {
  indexWinPrize = index;
  const WheelFortuneSectorPrize& won = Sector(index).prize;
  // Set before the grant and cleared by the callback of the flight in OnButtonclickTakePrize, so
  // it spans the time in which the prize is granted but not yet taken.
  if (auto counter = CounterFor(won.prizeType)) counter->SetLocalRefresh(true);
  GrantSectorPrize(won);
  Sector(index).isTaken = won.prizeType == WonKind::Clothe;
  if (Sector(index).isTaken) {
    FadeTo(prize[index], 0, 1);
    FadeTo(AmountOf(index), 0, 1);
  } else {
    Highlight(index, true);
  }

  winPrizeWindow->SetActive(true);
  winPrizeWindowImage->sprite = prize[index]->sprite;
  winPrizeWindowCount->text = std::to_string(won.amount);
  winPrizeWindowCaption->text = prizeWordings.contains(won.prizeType)
                                    ? LocalizationManager::GetTextByKey(prizeWordings.at(won.prizeType).captionKey)
                                    : "";
  canTakeReward = true;
  IAPStoreManager::instance->paywallIAP->CheckItemsToBlock();
  CallAfter(0.1f, Clock::Game, this, [] { SoundsManager::PlaySound("Confeti"); });
  AutosavegameManager::Instance().SmartSaveGame();
  AutosavegameManager::Instance().SaveGame();
}

void UIWheelFortune::OnButtonclickTakePrize() {
  // Also guards the index below, which is -1 until Win has run.
  if (!std::exchange(canTakeReward, false)) return;
  const WheelFortuneSectorPrize& won = Sector(indexWinPrize).prize;
  // With neither a counter nor an overlay nothing flies, and the window still closes after this
  // time.
  float flight = 0.75f;
  if (auto counter = CounterFor(won.prizeType)) {
    counter->StartFlyEffect(
        won.amount, prize[indexWinPrize]->transform.Position(), true, [counter] { counter->SetLocalRefresh(false); },
        true);
  } else if (Ref<UIOverlayShopButton> overlay = shopButtonOverlay.Window()) {
    flight = 1;
    UIFlyingReward::Fly(winPrizeWindowImage, overlay->ShopButton().FlyEffectPositionProvider()->Position(), flight);
  }
  CallAfter(flight, Clock::Real, this, [this] {
    // The next Win only changes the sprite, so the image has to be enabled here.
    winPrizeWindowImage->SetEnabled(true);
    winPrizeWindow->SetActive(false);
  });
}
