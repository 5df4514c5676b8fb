/*
 * Declares the window that pays for the first sign-in; its button and Back lead to the same Take
 * routine, which isRewardTake lets start once per window.
 */
#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Text;

// Pays the jewels for the first sign-in, and shows them.
class UIFacebookRewardWindow : public AWindowBase {
 public:
  Ref<Transform> goldPos;
  Ref<Text> txtJewels;
  FIELDS(UIFacebookRewardWindow, AWindowBase, goldPos, txtJewels)

  void OnButtonClickFacebookRewardGet();
  OPERATIONS(AWindowBase, OnButtonClickFacebookRewardGet)

  void OnCreated() override;

 protected:
  void InternalBack() override { OnButtonClickFacebookRewardGet(); }

 private:
  Routine Take(Vector2 from);

  bool isRewardTake = false;
};
