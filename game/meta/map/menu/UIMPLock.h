#pragma once
#include "game/meta/map/menu/UILockChainsBlock.h"
#include "game/ui/framework/widgets/UIBase.h"

// Lets the window that announces games against others go on, once the chains are off.
class UIMPLock : public UIBase {
 public:
  Ref<UILockChainsBlock> chainsBlock;
  FIELDS(UIMPLock, UIBase, chainsBlock)

  void ShowCongratulationWindow() { chainsBlock->OnAnimationEnded(); }
  OPERATIONS(UIBase, ShowCongratulationWindow)
};
