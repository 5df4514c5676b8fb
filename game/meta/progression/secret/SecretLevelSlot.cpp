/*
 * Lets the player pick two neighbouring pieces and swaps them. OnTapDown adds the slot to the
 * board's selection; the second tap either drops the selection or starts SwapWith, which freezes
 * board and scrolling while both slots fly. MoveDuration then puts the board's list in the new
 * order, has it saved and checked, and lifts the freeze. The slots themselves change places, each
 * keeping its piece.
 */
#include "game/meta/progression/secret/SecretLevelSlot.h"

#include "game/core/scenes/InputManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/meta/progression/secret/PuzzleController.h"
#include "game/meta/progression/secret/PuzzleScrollController.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/time/Tween.h"

static constexpr float glowSeconds = 0.2f;
// The lifts differ so that both pieces are drawn above the others and the second above the first.
static constexpr int firstLift = 100, secondLift = 200;

void SecretLevelSlot::SetSlot(Ref<Sprite> sprite, Ref<Sprite> borderSprite, Ref<Sprite> glowSprite, int index) {
  image->sprite = sprite;
  // Without a sprite the old piece number and IsSlotSet stay. With one, its name must be a number,
  // or stoi throws.
  if (sprite) {
    slotIndex = std::stoi(sprite->Name());
    IsSlotSet = true;
  }
  indexInArray = index;
  border->sprite = borderSprite;
  glow->sprite = glowSprite;
}

void SecretLevelSlot::SetGlowAnimated(bool on) {
  if (Ref<Animator> animator = glow->Get<Animator>()) animator->SetEnabled(on);
}

float SecretLevelSlot::DistanceTo(const SecretLevelSlot& other) const {
  // Measured in the plane only, so a difference in depth does not count.
  return Distance(Vector2(transform.Position()), Vector2(other.transform.Position()));
}

void SecretLevelSlot::OnTapDown() {
  PuzzleController& board = *PuzzleController::Instance;
  if (InputManager::Instance().isSwipe || SecretLevelManager::Instance().IsPuzzleComplete() || board.isFreez) return;
  if (PuzzleScrollController::Instance->IsScrolling()) return;
  // A second tap on the selected piece takes the selection back.
  if (isPressed) return DropSelection();

  isPressed = true;
  // Must come before SetGlowFade, which looks at the size of the selection to find the slot that
  // shines.
  board.Puzzles.push_back(this);
  board.SetGlowFade(1, glowSeconds);
  if (board.Puzzles.size() < 2) return;

  SecretLevelSlot& first = *board.Puzzles.front();
  // A piece out of reach does not become the new selection; both are let go.
  DistanceTo(first) > reach ? DropSelection() : first.SwapWith(*this);
}

void SecretLevelSlot::DropSelection() {
  PuzzleController& board = *PuzzleController::Instance;
  // The board's list is emptied before SetGlowFade is called.
  for (Ref<SecretLevelSlot> slot : std::exchange(board.Puzzles, {})) slot->isPressed = false;
  board.SetGlowFade(0, glowSeconds);
}

void SecretLevelSlot::SwapWith(SecretLevelSlot& second) {
  // Both locks hold until the end of MoveDuration, so no tap or swipe can disturb the list during
  // the flight.
  PuzzleScrollController::Instance->IsCanScroll = false;
  PuzzleController::Instance->isFreez = true;
  Lift(firstLift);
  second.Lift(secondLift);
  PuzzleController::Instance->SetGlowFade(0, glowSeconds);
  FlyTo(second);
  second.FlyTo(*this);
  SoundsManager::PlaySound("SwapPuzzle");
  StartRoutine(MoveDuration(second));
}

// Each keeps to its left, so that they pass each other.
void SecretLevelSlot::FlyTo(const SecretLevelSlot& other) {
  Vector3 target = other.transform.Position();
  Vector2 bend = Helper::GetCurvePoint(Vector2(transform.Position()), Vector2(target), DistanceTo(other) / 5);
  MoveAlong(transform, PathShape::Smooth, {Vector3{bend.x, bend.y, target.z}, target}, moveDuration).Ease(Ease::Linear);
  // Shrinks for half the flight and grows back in the other half, so a scale of 1 dips to 0.7
  // midway and ends at 1.
  ScaleTo(transform, transform.LocalScale() - Vector3{0.3f, 0.3f, 1}, moveDuration / 2)
      .Ease(Ease::Linear)
      .Loops(2, Tween::BackAndForth);
}

void SecretLevelSlot::Lift(int orders) {
  // The change is relative, so calling again with the negative amount restores the order the slot
  // had.
  image->order += orders;
  border->order += orders;
}

Routine SecretLevelSlot::MoveDuration(Ref<SecretLevelSlot> second) {
  Ref<PuzzleController> board = PuzzleController::Instance;
  co_await Seconds(moveDuration);
  // Uses the places from before the swap, so it must precede ResetIndex, which renumbers them. If
  // places 0 and 2 are swapped, slots[0] is now the slot that flew there from 2.
  std::swap(board->slots.at(indexInArray), board->slots.at(second->indexInArray));
  board->ResetIndex();
  isPressed = second->isPressed = false;
  // Runs after ResetIndex has saved the board, so if the game ends between the two, SetPuzzle can
  // still give the reward at the next start.
  board->CheckSlotsComplete();

  co_await Seconds(0.1f);
  Lift(-firstLift);
  second->Lift(-secondLift);
  board->isFreez = false;
  PuzzleScrollController::Instance->IsCanScroll = true;
  board->Puzzles.clear();
}
