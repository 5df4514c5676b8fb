/*
 * Turns horizontal swipes into steps from one puzzle to the next. OnFrame follows the finger that
 * came down last, CheckSwipe picks the direction, and Scroll slides a freshly filled copy of the
 * board in while the old one slides out. CompleteScroll then destroys the old board and makes the
 * copy the current one. Until that is done isScrolling refuses further steps, and it also holds
 * off taps on slots and locks.
 */
#include "game/meta/progression/secret/PuzzleScrollController.h"

#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/tuning/GameConsts.h"
#include "game/meta/progression/secret/PuzzleController.h"
#include "game/meta/progression/secret/PuzzleState.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/input/Input.h"
#include "runtime/time/Tween.h"

void PuzzleScrollController::OnCreated() {
  if (!Instance) Instance = this;
  indexPuzzle = SecretLevelManager::Instance().GetIndexSecretLevel();
  valueCards = SecretLevelManager::Instance().GetCardsValue();
}

// The scene may end under a moving finger.
void PuzzleScrollController::OnDisabled() {
  if (InputManager::instance) InputManager::instance->isSwipe = false;
}

void PuzzleScrollController::OnFrame() {
  InputManager& input = InputManager::Instance();
  if (input.isPuzzleBlockInput || LoadingScreen::instance->IsLoading()) return;
  for (const Touch& touch : Input::Touches()) {
    // The lifting of any finger clears the flag, even one that is not being followed.
    if (touch.phase == TouchPhase::Ended || touch.phase == TouchPhase::Cancelled) input.isSwipe = false;
    if (touch.phase == TouchPhase::Began) {
      swiping = touch.finger;
      fingerUp = touch.position;
    }
    if (touch.finger != swiping) continue;  // the way from one thumb to the other is no swipe
    fingerDown = touch.position;
    if (touch.phase == TouchPhase::Moved) {
      // Hardly any finger rests while it taps.
      if (Distance(touch.position, fingerUp) > Touchables::dragThreshold) input.isSwipe = true;
      // With detectSwipeOnlyAfterRelease off, the board moves as soon as the finger has gone far
      // enough, without waiting for it to lift.
      if (!detectSwipeOnlyAfterRelease) CheckSwipe();
    }
    if (touch.phase == TouchPhase::Ended) CheckSwipe();
  }
}

void PuzzleScrollController::CheckSwipe() {
  // With the default threshold of 100, a move of 140 across and 60 up is a swipe; 80 across is too
  // short, and 120 across with 130 up is too steep.
  if (HorizontalValMove() <= swipeThreshold || VerticalMove() >= HorizontalValMove()) return;
  fingerDown.x > fingerUp.x ? OnSwipeRight() : OnSwipeLeft();
  // The next swipe is measured from here. Otherwise each further move of the same finger would
  // pass the threshold again.
  fingerUp = fingerDown;
}

void PuzzleScrollController::OnSwipeRight() {
  ScrollLeft();
  // Raised even if ScrollLeft refused to move, so an open notice on a lock closes with any swipe.
  AnnouncePuzzle(PuzzleState::NONE);
}

void PuzzleScrollController::OnSwipeLeft() {
  ScrollRight();
  AnnouncePuzzle(PuzzleState::NONE);
}

bool PuzzleScrollController::MayScroll() const {
  // IsCanScroll is off while two pieces change places, and a solved puzzle stays in view until its
  // secret level is completed.
  return !isScrolling && IsCanScroll && !SecretLevelManager::Instance().IsPuzzleComplete();
}

void PuzzleScrollController::ScrollRight() {
  if (MayScroll() && indexPuzzle < SecretLevelManager::Instance().GetIndexLastSecretLevel()) Scroll(1);
}

void PuzzleScrollController::ScrollLeft() {
  if (MayScroll() && indexPuzzle != 0) Scroll(-1);
}

void PuzzleScrollController::Scroll(int side) {
  isScrolling = true;
  indexPuzzle += side;
  // Each puzzle further on takes a full set off the cards. If a set is 15, 20 cards leave 5 for
  // the next puzzle and -10 for the one after it; going back adds them again.
  valueCards -= side * GameConsts::needCardsForOpenSecretLevel;

  Ref<SceneObject> board = Copy(puzzleOriginal, {spawnPositionX * side, 0, 0}, {});
  board->SetName(puzzleOriginal->Name());
  // Fills the copy before the slide begins, so it comes into view with its own pieces.
  board->Get<PuzzleController>()->SetPuzzleForScroll(indexPuzzle, valueCards);
  float y = puzzleOriginal->transform.Position().y;
  MoveTo(board->transform, {0, y, 0}, durationAnim).Ease(Ease::Linear);
  MoveTo(puzzleOriginal->transform, {spawnPositionX * -side, y, 0}, durationAnim).Ease(Ease::Linear);
  StartRoutine(CompleteScroll(board));
}

Routine PuzzleScrollController::CompleteScroll(Ref<SceneObject> board) {
  co_await Seconds(durationAnim);
  isScrolling = false;
  // The copy takes the old board's place in puzzleOriginal before the old one is destroyed, so the
  // next scroll copies a living board.
  Destroy(std::exchange(puzzleOriginal, board));
  PuzzleController::Instance = board->Get<PuzzleController>();
}
