/*
 * Plays the airship's arrival, its idle life in the menu and its departure as routines that wait
 * on animations. The arrival leads into idling, where one routine varies the character's moves and
 * another looks after the timer text. Saved keys record how far the show has come, so the static
 * checks can be answered without an airship. Departure stops the idling before it plays.
 */
#include "game/meta/progression/event/menu/ChristmasMenuDirigable.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/meta/progression/comics/ComicsManager.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/math/Random.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global::GameEvents {
bool ChristmasMenuDirigable::IsAlreadyPlayedShownAnimations() { return Saved::Has(c_FirstShowKey); }

bool ChristmasMenuDirigable::IsShownAnimationsCompleted() { return Saved::Has(c_FirstShowCompletedKey); }

bool ChristmasMenuDirigable::IsAlreadyPlayedAwayAnimations() {
  return GameEventsManager::LevelsModel()->GetLevelStatistics(0) < 1 || Saved::Has(c_FirstAwayKey);
}

void ChristmasMenuDirigable::OnCreated() { dirigableAnimtor = Get<Animator>(); }

void ChristmasMenuDirigable::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_CHRISTMAS_PROMO_CLOSED, this, &Self::OnPromoClosed);
}

void ChristmasMenuDirigable::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_CHRISTMAS_PROMO_CLOSED, this, &Self::OnPromoClosed);
}

Routine ChristmasMenuDirigable::InitializeFirstShowBehaviour() {
  ShowBody(false);
  // The waits run in turn, and an earlier one isn't asked again once it has passed.
  co_await While([] { return LoadingScreen::instance->IsLoading(); });
  co_await Seconds(0.5f);
  co_await While([] { return ComicsManager::Instance().IsPlaying(); });
  co_await While([] { return WindowManager::Utility::IsAnyWindowOpened(); });

  ShowBody(true);
  txtTimer->object.SetActive(false);
  // The exchange returns the old value, so a second run on this object stays silent. The flag
  // isn't saved.
  if (!std::exchange(soundPlayed, true)) SoundsManager::PlaySound("Santa_FirstShow");
  dirigableAnimtor->Play("arrival");
  characterAnimator->Play("Fly");
  dirigableAnimtor->speed = characterAnimator->speed = 0;  // it is heard before it is seen
  co_await Seconds(1);
  dirigableAnimtor->speed = characterAnimator->speed = 1;
  co_await Seconds(0.1f);

  // Saved once the arrival is under way, while the completed key waits for idling. A show cut off
  // in between leaves the first key without the second.
  Saved::SetInt(c_FirstShowKey, 1);
  co_await While([this] { return Helper::IsAnimationPlaying(*dirigableAnimtor, "arrival"); });
  // Must be active before idling starts, or the timer routine would end at its first test.
  txtTimer->object.SetActive(true);
  InitializeIdleBehaviour();
}

void ChristmasMenuDirigable::InitializeIdleBehaviour() {
  Saved::SetInt(c_FirstShowCompletedKey, 1);
  // A second call would otherwise leave two loops steering the same animator.
  idling.Stop();
  idling = StartRoutine(ChangeAnimations());
  StartRoutine(UpdateTimerText());
}

Routine ChristmasMenuDirigable::ChangeAnimations() {
  while (true) {
    PlayIdleCharacterAnimation();
    // The upper bound is excluded: 2 and 3 give a rest of 2 seconds. The list needs two entries,
    // or at() throws.
    int rest = Random::Shared().Range(changeAnimationsFrequency.at(0), changeAnimationsFrequency.at(1));
    co_await Seconds(static_cast<float>(rest));
    PlayRandomCharacterAnimation();
    // Gives the animator time to enter the new state, since the wait below ends as soon as that
    // state isn't playing.
    co_await Seconds(0.2f);
    co_await While([this] { return Helper::IsAnimationPlaying(*characterAnimator, currentRandomAnimationName); });
  }
}

void ChristmasMenuDirigable::PlayIdleCharacterAnimation() { characterAnimator->Play("Idle"); }

void ChristmasMenuDirigable::PlayRandomCharacterAnimation() {
  // The animations are named by number, and the upper bound is excluded, so this gives "1", "2" or
  // "3".
  currentRandomAnimationName = std::to_string(Random::Shared().Range(1, 4));
  characterAnimator->Play(currentRandomAnimationName);
}

// An event that is over has no time left to show.
Routine ChristmasMenuDirigable::UpdateTimerText() {
  while (txtTimer->object.ActiveSelf()) {
    txtTimer->text.clear();
    co_await Seconds(1);
  }
}

Routine ChristmasMenuDirigable::InitializeFirstAwayBehaviour() {
  idling.Stop();
  // This also ends the timer routine, which runs only while the text is active.
  txtTimer->object.SetActive(false);
  dirigableAnimtor->Play("away");
  characterAnimator->Play("shine");
  co_await Seconds(0.1f);
  Saved::SetInt(c_FirstAwayKey, 1);
  co_await Seconds(0.1f);
  co_await While([this] { return Helper::IsAnimationPlaying(*dirigableAnimtor, "away"); });
  object.SetActive(false);
}
}  // namespace Logic::Global::GameEvents
