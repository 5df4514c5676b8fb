/*
 * Plays one level from entry to end, in one of three ways that share a frame loop. Play, Watch and
 * Drive each give Run a step, which it repeats frame by frame until an end is set, the time is up
 * or the level is left. The end comes from the gameEnded event or from the step itself. In Play
 * the lookout looks first, because gunner, driver and slots all act on its choice. Along the way
 * the lowest health seen is gathered in leastHealth.
 */
#include "tools/source/player/Fight.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tankworld/levels/controls/TankMode_SkillControlItem.h"
#include "game/tutorials/effects/TutorialHint.h"
#include "game/ui/level/slots/LevelScene_ProjectileControlSlot.h"
#include "game/ui/level/slots/LevelScene_ShieldControlSlot.h"
#include "game/ui/level/slots/LevelScene_TowerSpecialControlSlot.h"
#include "game/ui/level/slots/UISkills.h"
#include "runtime/canvas/CanvasGroup.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/object/Search.h"
#include "tools/source/player/Sight.h"

namespace AutoPlay {

namespace {
constexpr float longestFight = 420, longestWatch = 180, longestWatchOfTank = 30, longestDrive = 180,
                longestStandstill = 45;
constexpr float secondsBetweenSlotLooks = 0.4f, secondsBetweenSkills = 20, secondsBetweenShields = 3;

// The button on a slot, or within it.
Ref<SceneObject> ButtonOf(const Component& slot) {
  Ref<Button> button = slot.object.GetBelow<Button>();
  return button ? Ref<SceneObject>(button->object) : nullptr;
}

bool IsHintShown() {
  // A hint counts only once it is nearly opaque.
  auto hint = FindAny<GameTutorial::UI::UITutorialHint>();
  return hint && hint->Get<CanvasGroup>()->alpha > 0.9f;
}

bool HasShots(const LevelScene_ProjectileControlSlot& slot) {
  const Ref<Text>& count = slot.slotProjectileCount;
  // The count is read off the label; text that is no number gives 0 and so means no shots.
  return slot.SlotSetted() && count && count->object.IsActive() && std::atoi(count->text.c_str()) > 0;
}
}  // namespace

Fight::Fight(Hands& hands, Navigator& navigator, Random& chance, const Person& person)
    : hands(hands),
      navigator(navigator),
      chance(chance),
      person(person),
      gunner(lookout, chance, person),
      driver(lookout),
      began(hands.Now()) {
  // The event holds this object's address, so the destructor has to take it off again, and the
  // class can't be copied.
  EventManager::gameEnded.Add(this, &Fight::OnGameEnded);
}

Fight::~Fight() { EventManager::gameEnded.Remove(this, &Fight::OnGameEnded); }

Fight::End Fight::Play(const std::function<bool()>& goal) {
  return Run(longestFight, [&] {
    if (goal && goal())
      end = End::Won;
    else
      Act();
  });
}

Fight::End Fight::Watch() {
  return Run(TankModeLevelLogic::Instance ? longestWatchOfTank : longestWatch, [this] { NoteHealth(); });
}

Fight::End Fight::Drive() {
  float farthest = 0, lastHeadway = hands.Now();
  return Run(longestDrive, [&] {
    if (!Lookout::OwnWeapon()) return LetGo();
    if (IsHintShown()) return DismissHint();
    NoteHealth();
    driver.Floor();
    float x = TankModeLevelLogic::Instance->CurrentPlayerTank->Center().x;
    // Only ground beyond the farthest point so far is headway: rolling back and climbing the same
    // slope again does not restart the 45 seconds.
    if (x > farthest + 1) {
      farthest = x;
      lastHeadway = hands.Now();
    }
    if (hands.Now() > lastHeadway + longestStandstill) end = End::Stalled;
  });
}

Fight::End Fight::Run(float longest, const std::function<void()>& act) {
  // Seconds counts from the construction of the Fight, not from this call, so two runs on one
  // Fight share their time.
  for (; !end && Seconds() < longest && Navigator::IsInLevel(); hands.Frame()) {
    if (!Sight::Window()) {
      act();
      continue;
    }
    // Both thumbs lift before the window is answered. The game may end during the wait, and then
    // the window is left for the caller.
    LetGo();
    hands.Wait(0.5f);
    if (!end) navigator.AnswerWindow();
  }
  LetGo();
  // Running out of time, or leaving the level without a gameEnded event, counts as stalled.
  return end.value_or(End::Stalled);
}

// A lesson's hint waits for a tap anywhere.
void Fight::DismissHint() {
  LetGo();
  hands.Tap(Vector2{1, 1});
  hands.Wait(0.5f);
}

void Fight::Act() {
  // This comes first because Look, SeesShotComing and Health all go on to use the own weapon.
  if (!Lookout::OwnWeapon()) return LetGo();
  if (IsHintShown()) return DismissHint();
  lookout.Look(hands.Now());
  gunner.Act(hands.Now());
  // The driver reads the tank from the level logic, which exists in tank mode only.
  if (TankModeLevelLogic::Instance) driver.Act(hands.Now());
  UseSlots();
}

void Fight::LetGo() {
  gunner.LetGo();
  driver.LetGo();
}

void Fight::NoteHealth() {
  if (Lookout::OwnWeapon()) leastHealth.Lower(Lookout::Health());
}

void Fight::OnGameEnded(bool isWin) {
  end = isWin ? End::Won : End::Lost;
  if (isWin) return;
  // Health is only sampled now and then, so the last sample may still be above zero. If the crew
  // was last seen at 0.2 and then killed, its share becomes 0 here. Any cause but the first two is
  // put down to the base.
  LostCause cause = Logic::Global::StatisticController::Instance().LostCause();
  (cause == LostCause::CharacterKilled ? leastHealth.crew
   : cause == LostCause::WeaponKilled  ? leastHealth.weapon
                                       : leastHealth.base) = 0;
}

void Fight::UseSlots() {
  if (hands.Now() < nextSlotLook) return;
  nextSlotLook = hands.Now() + secondsBetweenSlotLooks;
  NoteHealth();
  // A shot on its way ends this look even when the shield is not ready yet.
  if (lookout.SeesShotComing(chance, person.watchful)) return RaiseShield();
  if (!lookout.Chosen() || !lookout.Chosen()->isUnit) return;
  ChooseProjectile();
  if (lookout.Chosen()->isBoss || Lookout::IsBattered()) UseSkill();
}

// What he has bought, he shoots. A tap on the chosen slot would buy one more.
void Fight::ChooseProjectile() {
  std::vector<Ref<LevelScene_ProjectileControlSlot>> slots = FindAll<LevelScene_ProjectileControlSlot>();
  Ref<LevelScene_ProjectileControlSlot> best;
  // Slot 0 is only the fallback. Among the others the last one found with shots wins: with shots
  // in 1 and 2, found in that order, it is 2.
  for (const auto& slot : slots)
    if (slot->slotIndex == 0 ? !best : HasShots(*slot)) best = slot;
  Ref<Logic::Global::LevelProjectileControll> control = FindAny<Logic::Global::LevelProjectileControll>();
  if (best && control && control->ActiveSlotIndex() != best->slotIndex) hands.Tap(ButtonOf(*best));
}

void Fight::RaiseShield() {
  Ref<LevelScene_ShieldControlSlot> slot = FindAny<LevelScene_ShieldControlSlot>();
  // The pause starts only after a tap that reached the button, so a failed one is tried again at
  // the next look.
  if (slot && hands.Now() >= nextShield && hands.Tap(ButtonOf(*slot))) nextShield = hands.Now() + secondsBetweenShields;
}

void Fight::UseSkill() {
  if (hands.Now() < nextSkill) return;
  auto tap = [&](const Ref<SceneObject>& button) {
    // The pause is checked once, at the top, so one call may tap several skills; each tap that
    // lands sets it anew.
    if (hands.Tap(button)) nextSkill = hands.Now() + secondsBetweenSkills;
  };
  bool isBattered = Lookout::IsBattered();
  // Repairs are kept for when something is cracked. Against a boss, with nothing cracked, an icon
  // without a sprite is passed over too.
  auto isWorthIt = [&](const Image& icon) {
    return isBattered || (icon.sprite && !icon.sprite->Name().ends_with("Repair"));
  };
  for (const auto& skill : FindAll<TankMode_SkillControlItem>())
    if (isWorthIt(*skill->itemIcon)) tap(skill->itemButton->object);
  for (const auto& skills : FindAll<UICanvas::Window::UISkills>())
    for (const Ref<Image>& skill : skills->skillBtns)
      if (isWorthIt(*skill)) tap(ButtonOf(*skill));
  for (const auto& special : FindAll<LevelScene_TowerSpecialControlSlot>()) tap(ButtonOf(*special));
}

}  // namespace AutoPlay
