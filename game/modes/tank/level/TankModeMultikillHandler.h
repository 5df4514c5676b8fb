#pragma once
#include "runtime/object/Component.h"

class Hashtable;

// Pays for each further enemy that one shot destroys.
class TankModeMultikillHandler : public Component {
  FIELDS(TankModeMultikillHandler, Component)

 public:
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnMultikillHappened(const Hashtable& args);
};
