#pragma once
#include "runtime/object/Component.h"

// Slides the boards of the puzzles past, one for each swipe. Only the one in view exists.
class PuzzleScrollController : public Component {
 public:
  static inline Ref<PuzzleScrollController> Instance;

  Ref<SceneObject> puzzleOriginal;  // the board on screen
  float durationAnim = 1;
  float spawnPositionX = 10;
  bool detectSwipeOnlyAfterRelease = false;
  float swipeThreshold = 100;  // pixels
  FIELDS(PuzzleScrollController, Component, puzzleOriginal, durationAnim, spawnPositionX, detectSwipeOnlyAfterRelease,
         swipeThreshold)

  bool IsCanScroll = true;

  int IndexPuzzle() const { return indexPuzzle; }
  bool IsScrolling() const { return isScrolling; }
  void ScrollRight();  // to the next puzzle
  void ScrollLeft();
  void Scroll(int side);

  void CheckSwipe();
  void OnSwipeRight();
  void OnSwipeLeft();
  float VerticalMove() const { return std::abs(fingerDown.y - fingerUp.y); }
  float HorizontalValMove() const { return std::abs(fingerDown.x - fingerUp.x); }

  void OnCreated() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  bool MayScroll() const;
  Routine CompleteScroll(Ref<SceneObject> board);

  int indexPuzzle = 0;
  int valueCards = 0;  // left over for the puzzle in view
  bool isScrolling = false;
  int swiping = -1;              // the finger that came down last
  Vector2 fingerDown, fingerUp;  // where it is, and where its swipe began
};
