#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

namespace Logic::IAP::TankPacks::UI {

// Least form: the window of a tank pack, by its class.
class UITankPack : public AWindowBase {
  FIELDS(UITankPack, AWindowBase)
};

}  // namespace Logic::IAP::TankPacks::UI
