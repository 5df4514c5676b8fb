#pragma once
#include "game/core/util/CoreModule.h"

// Least form: the player has no tickets.
class EndlessAccessModule : public CoreModule {
  FIELDS(EndlessAccessModule, CoreModule)

 public:
  static inline Ref<EndlessAccessModule> instance;

  bool HaveEnoughTickets() const { return false; }
  void EnterThroughMenu() {}
};
