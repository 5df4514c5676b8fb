#pragma once
#include "game/core/util/CoreModule.h"

class EndlessModeEnemyTypization;

// Least form: the player has no tickets.
class EndlessAccessModule : public CoreModule {
 public:
  static inline Ref<EndlessAccessModule> instance;

  Ref<EndlessModeEnemyTypization> endlessTypization;
  FIELDS(EndlessAccessModule, CoreModule, endlessTypization)

  bool HaveEnoughTickets() const { return false; }
  void EnterThroughMenu() {}
  int CurrentWaveIndex() const { return 0; }
};
