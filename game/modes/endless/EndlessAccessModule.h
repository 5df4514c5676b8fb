#pragma once
#include "game/core/util/CoreModule.h"

class EndlessModeEnemyTypization;
class Sprite;

// Least form: the player has no tickets.
class EndlessAccessModule : public CoreModule {
 public:
  static inline Ref<EndlessAccessModule> instance;

  Ref<EndlessModeEnemyTypization> endlessTypization;
  Ref<Sprite> ticketPrizeIcon;
  FIELDS(EndlessAccessModule, CoreModule, endlessTypization, ticketPrizeIcon)

  static inline Event<> onWaveCompleted;
  static inline Event<int> onTicketUsed;

  static void PurchaseTickets(int /*ticketCount*/) {}
  static bool IsInitialized() { return static_cast<bool>(instance); }
  static int CurrentWaveIndex() { return 0; }
  static int EnemyKilledCount() { return 0; }
  Ref<Sprite> GetPrizeIcon() const { return ticketPrizeIcon; }
  bool HaveEnoughTickets() const { return false; }
  void EnterThroughMenu() {}
};
