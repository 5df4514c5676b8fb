#pragma once
#include "runtime/object/Component.h"

class Animator;
class TextRenderer;

// The owl over a marker, which shows how many of that level's cards are found.
class MainMapLevelCardMarker : public Component {
 public:
  Ref<TextRenderer> text;
  Ref<Animator> owlAnimatorController;
  int numbetAnimations = 3;  // the highest number of its idle states
  FIELDS(MainMapLevelCardMarker, Component, text, owlAnimatorController, numbetAnimations)

  void PlayApproachAnim();  // it flutters up from a shield that rocks
  void SetCardValue(int levelIndex, int levelCardsValue);
  void SetAnimation();

  void OnFrame() override { SetAnimation(); }

 private:
  bool isAlreadyApproach = false;
};
