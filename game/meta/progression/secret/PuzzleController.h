#pragma once
#include "runtime/math/Color.h"
#include "runtime/object/Component.h"

class Material;
class SecretLevelSlot;
class Sprite;
class SpriteRenderer;

// The board of one puzzle. It shows a piece for each card that the player has, and can be played once it has all.
class PuzzleController : public Component {
 public:
  static inline Ref<PuzzleController> Instance;  // the one on screen

  std::vector<Ref<SecretLevelSlot>> slots;  // by their places
  Ref<SceneObject> completeParticle, chain;
  Ref<SpriteRenderer> backgroundSprite, backgroundMain;
  Ref<Sprite> grayCircle;  // marks a gap in a locked board
  FIELDS(PuzzleController, Component, slots, completeParticle, chain, backgroundSprite, backgroundMain, grayCircle)

  std::vector<Ref<SecretLevelSlot>> Puzzles;  // those that are selected, in the order of the taps
  bool isFreez = false;                       // it takes no taps

  bool IsPuzzleExist() const { return !allSprites.empty(); }
  void SetPuzzle(int index);
  void SetPuzzleForScroll(int index, int cardsValue);
  void SetCurrentPuzzle(int index);
  void CheckCanPlay();
  void ResetIndex();  // after a swap; saves the board
  void CheckSlotsComplete();

  void SetAnimatorState(bool on);
  void SetGlowFade(float fadeValue, float duration);
  void BorderSlotFade(float value, float duration, bool isCheckSetSlot);
  void BorderSlotColor(Color color, float duration);
  void BorderSlotActivate();
  void SetBackground(Ref<Sprite> sprite);
  void SetGrayscale();
  void RemoveGrayscale() { SetMaterial(nullptr); }
  void SetColliderState(bool on);

  void OnCreated() override;
  void OnStart() override;

 private:
  void LoadSprites(int index);
  void Place(int piece, int position);
  void Deal(int index, int cards);
  void ClearSlots(Ref<Sprite> border);
  void ShowAsCurrent(int index);
  void ShowAsAssembled(int index);
  void ShowAsLocked(int index, int cardsValue);
  void SetPlayable(bool isPlayable);
  void SetMaterial(Ref<Material> material);

  std::map<std::string, Ref<Sprite>> allSprites;
};
