/*
 * Lays the pieces of one puzzle on the slots, decides whether they may be moved, and gives the
 * reward once each slot holds the piece of its own number. The first board is filled by OnStart;
 * copies made for scrolling are filled by SetPuzzleForScroll, and the loaded sprites then keep
 * OnStart from laying them out again. Pieces come from the saved arrangement if there is one,
 * otherwise from the puzzle's shuffle. After a swap ResetIndex must run before CheckSlotsComplete,
 * so that the solved order is saved before its reward.
 */
#include "game/meta/progression/secret/PuzzleController.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/tuning/GameConsts.h"
#include "game/meta/progression/secret/PuzzleState.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "game/meta/progression/secret/SecretLevelSlot.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Material.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/CircleCollider.h"
#include "runtime/time/Tween.h"

namespace {
const SecretLevel& PuzzleAt(int index) {
  return SecretLevelManager::Instance().SecretLevelsData().secretLevel.at(index);
}

// Without a duration the alpha is set at once and no tween is made; the other colour channels stay
// as they are.
void FadeOrSet(Ref<SpriteRenderer> renderer, float alpha, float duration) {
  if (duration > 0)
    FadeTo(renderer, alpha, duration).Ease(Ease::Linear);
  else
    renderer->color.a = alpha;
}
}  // namespace

void PuzzleController::OnCreated() {
  // A copy made for scrolling finds Instance taken and leaves it; PuzzleScrollController hands it
  // over when the slide is done.
  if (!Instance) Instance = this;
  chain->SetActive(false);
  completeParticle->SetActive(false);
}

void PuzzleController::OnStart() {
  // Must come before SetPuzzle, which loads the sprites: from then on IsPuzzleExist is true and
  // CheckCanPlay returns without doing anything.
  CheckCanPlay();
  SetPuzzle(SecretLevelManager::Instance().GetIndexSecretLevel());
  SetGlowFade(0, 0);
}

void PuzzleController::CheckCanPlay() {
  if (IsPuzzleExist()) return;
  const SecretLevelManager& progress = SecretLevelManager::Instance();
  SetPlayable(!progress.IsPuzzleComplete() && progress.IsCardsCollectComplete());
}

void PuzzleController::SetPlayable(bool isPlayable) {
  isFreez = !isPlayable;
  // False as the last argument gives filled slots the same border as empty ones.
  BorderSlotFade(isPlayable ? 1 : 0, 0, false);
}

// Laying out the pieces

void PuzzleController::SetPuzzle(int index) {
  if (IsPuzzleExist()) return;
  LoadSprites(index);
  SetCurrentPuzzle(index);
  for (Ref<SecretLevelSlot> slot : slots)
    if (!slot->IsSlotSet) slot->border->color.a = 0;
  // The game may have ended between the last swap and its reward.
  const SecretLevelManager& progress = SecretLevelManager::Instance();
  // CheckSlotsComplete stops at the first piece out of place, so an unsolved board goes through
  // here unchanged.
  if (!progress.IsPuzzleComplete() && progress.IsCardsCollectComplete()) CheckSlotsComplete();
}

void PuzzleController::LoadSprites(int index) {
  allSprites.clear();
  for (Ref<Sprite> sprite : Content::LoadAll<Sprite>(PuzzleAt(index).atlasPuzzlePath))
    allSprites[sprite->Name()] = sprite;
  SetBackground(allSprites.at("background"));
}

void PuzzleController::SetCurrentPuzzle(int index) {
  const SlotsContainer& saved = SecretLevelManager::Instance().SlotsContainer();
  // No arrangement is saved until the first swap, and SecretLevelComplete empties it again, so a
  // fresh puzzle is dealt by its cards.
  if (saved.indexInArray.empty()) return Deal(index, saved.cardsValue);
  // Only the length of indexInArray is used; the piece for each place comes from indexPuzzle. With
  // {2, 0, 1} piece 2 goes to place 0. A number not below the list's size is passed over. The card
  // count plays no part, so a solved board still shows its pieces after its cards are taken.
  for (int position = 0; position < std::ssize(saved.indexInArray); position++)
    if (int piece = saved.indexPuzzle.at(position); piece < std::ssize(saved.indexPuzzle)) Place(piece, position);
}

// A piece for each card, where the shuffle has put it.
void PuzzleController::Deal(int index, int cards) {
  const std::vector<int>& places = PuzzleAt(index).slotIndex;
  // Surplus cards add no pieces, and a count of zero or less, as a locked puzzle can get, deals
  // none. If slotIndex starts with 4, piece 0 lands on place 4.
  for (int piece = 0; piece < std::min(cards, GameConsts::needCardsForOpenSecretLevel); piece++)
    Place(piece, places.at(piece));
}

void PuzzleController::Place(int piece, int position) {
  // A piece's sprite is named by its number, so piece 3 is looked up as "3", and SetSlot turns
  // that name back into the slot's number. A missing name makes at() throw.
  slots.at(position)->SetSlot(allSprites.at(std::to_string(piece)), allSprites.at("border"), allSprites.at("glow"),
                              position);
}

void PuzzleController::ClearSlots(Ref<Sprite> border) {
  // A slot given no sprite keeps its piece number and its IsSlotSet flag; only the pictures and
  // the place change.
  for (int position = 0; position < std::ssize(slots); position++)
    slots[position]->SetSlot(nullptr, border, nullptr, position);
}

void PuzzleController::SetPuzzleForScroll(int index, int cardsValue) {
  LoadSprites(index);
  int current = SecretLevelManager::Instance().GetIndexSecretLevel();
  if (index == current)
    ShowAsCurrent(index);
  else if (index < current)
    ShowAsAssembled(index);
  else
    ShowAsLocked(index, cardsValue);

  chain->SetActive(index > current);
  index > current ? SetGrayscale() : RemoveGrayscale();
  SetColliderState(index == current);
}

void PuzzleController::ShowAsCurrent(int index) {
  AnnouncePuzzle(PuzzleState::ACTIVE);
  ClearSlots(nullptr);
  SetCurrentPuzzle(index);
  // The colour carries alpha 1 and so must be set before SetPlayable, which then shows or hides
  // the borders.
  BorderSlotColor({0, 0, 0, 1}, 0);
  SetPlayable(SecretLevelManager::Instance().IsCardsCollectComplete());
}

void PuzzleController::ShowAsAssembled(int index) {
  AnnouncePuzzle(PuzzleState::COMPLETE);
  // Piece and place are the same number, which is the solved order.
  for (int piece = 0; piece < std::ssize(PuzzleAt(index).slotIndex); piece++) Place(piece, piece);
  SetPlayable(false);
}

void PuzzleController::ShowAsLocked(int index, int cardsValue) {
  AnnouncePuzzle(PuzzleState::CLOSE);
  isFreez = true;
  ClearSlots(grayCircle);
  Deal(index, cardsValue);
  BorderSlotColor({1, 1, 1, 1}, 0);
  // Hides the border of each filled slot, so the gray circles are left only in the gaps.
  BorderSlotFade(1, 0, true);
}

// Playing

void PuzzleController::ResetIndex() {
  std::vector<int> places, pieces;
  for (Ref<SecretLevelSlot> slot : slots) {
    // The slots already stand in their new order, so each takes its position in the list as its
    // place. The two saved lists run in parallel: entry n of pieces is the piece that lies on
    // place n.
    slot->indexInArray = static_cast<int>(places.size());
    places.push_back(slot->indexInArray);
    pieces.push_back(slot->SlotIndex());
  }
  SecretLevelManager::Instance().SetSlotContainer(places, pieces);
}

void PuzzleController::CheckSlotsComplete() {
  for (int position = 0; position < std::ssize(slots); position++)
    if (slots[position]->SlotIndex() != position) return;
  SetGlowFade(0, 0.2f);
  BorderSlotFade(0, 1, false);
  completeParticle->SetActive(true);
  // Sets the flag in memory only; DecrementValueCard then saves it together with the lower card
  // count, so both reach the file in one write. The event comes last, when listeners can already
  // see the new progress.
  SecretLevelManager::Instance().SetPuzzleComplete();
  SecretLevelManager::Instance().DecrementValueCard();
  EventManager::TriggerEvent(GameEventType::ON_PUZZLE_COMPLETE);
}

// Looks

void PuzzleController::SetAnimatorState(bool on) {
  for (Ref<SecretLevelSlot> slot : slots) slot->SetGlowAnimated(on);
}

// A selected piece shines, and those that it can change places with pulse.
void PuzzleController::SetGlowFade(float fadeValue, float duration) {
  if (fadeValue == 0) {
    SetAnimatorState(false);
    for (Ref<SecretLevelSlot> slot : slots) FadeOrSet(slot->glow, 0, duration);
    return;
  }
  // OnTapDown adds the tapped slot before it calls this, so a second selection ends here and the
  // first one's glow stays.
  if (Puzzles.size() != 1) return;
  SecretLevelSlot& selected = *Puzzles.front();
  for (Ref<SecretLevelSlot> slot : slots)
    if (slot->DistanceTo(selected) < SecretLevelSlot::reach) slot->SetGlowAnimated(true);
  // The selected slot is at distance 0 from itself, so the loop has switched its pulse on too;
  // here it goes off again in favour of a steady glow.
  selected.SetGlowAnimated(false);
  FadeOrSet(selected.glow, fadeValue, duration);
}

void PuzzleController::BorderSlotFade(float value, float duration, bool isCheckSetSlot) {
  for (Ref<SecretLevelSlot> slot : slots)
    FadeOrSet(slot->border, isCheckSetSlot && slot->IsSlotSet ? 0 : value, duration);
}

void PuzzleController::BorderSlotColor(Color color, float duration) {
  for (Ref<SecretLevelSlot> slot : slots) {
    if (duration > 0)
      ColorTo(slot->border, color, duration);
    else
      slot->border->color = color;
  }
}

void PuzzleController::BorderSlotActivate() {
  for (Ref<SecretLevelSlot> slot : slots) slot->border->object.SetActive(true);
}

void PuzzleController::SetBackground(Ref<Sprite> sprite) { backgroundSprite->sprite = sprite; }

void PuzzleController::SetGrayscale() { SetMaterial(Content::Load<Material>("Materials/Grey")); }

void PuzzleController::SetMaterial(Ref<Material> material) {
  backgroundSprite->material = backgroundMain->material = material;
  // Borders and glows keep their own material; only the piece images and the two backgrounds
  // change.
  for (Ref<SecretLevelSlot> slot : slots) slot->image->material = material;
}

void PuzzleController::SetColliderState(bool on) {
  for (Ref<SecretLevelSlot> slot : slots) slot->Get<CircleCollider>()->SetEnabled(on);
}
