#pragma once
#include "game/meta/map/menu/UILockChainsBlock.h"
#include "game/ui/framework/widgets/UIBase.h"

// Lets the window that announces the endless mode go on, once the chains are off.
class UIEndlessLock : public UIBase {
 public:
  Ref<UILockChainsBlock> chainsBlock;
  FIELDS(UIEndlessLock, UIBase, chainsBlock)

  void ShowCongratulationWindow() { chainsBlock->OnAnimationEnded(); }
  OPERATIONS(UIBase, ShowCongratulationWindow)
};
