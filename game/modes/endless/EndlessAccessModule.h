#pragma once
#include "game/core/util/CoreModule.h"

class EndlessModeEnemyTypization;

// Least form: the player has no tickets.
class EndlessAccessModule : public CoreModule {
 public:
  static inline Ref<EndlessAccessModule> instance;

  Ref<EndlessModeEnemyTypization> endlessTypization;
  FIELDS(EndlessAccessModule, CoreModule, endlessTypization)

  static inline Event<> onWaveCompleted;
  static inline Event<int> onTicketUsed;

  static int CurrentWaveIndex() { return 0; }
  static int EnemyKilledCount() { return 0; }
  bool HaveEnoughTickets() const { return false; }
  void EnterThroughMenu() {}
  int CurrentWaveIndex() const { return 0; }
};
