#pragma once
#include "game/core/util/CoreModule.h"

class EndlessModeEnemyTypization;
class EndlessModePrices;
class Sprite;

// Least form: the player has no tickets.
class EndlessAccessModule : public CoreModule {
 public:
  static inline Ref<EndlessAccessModule> instance;

  Ref<EndlessModeEnemyTypization> endlessTypization;
  Ref<EndlessModePrices> endlessPrices;
  Ref<Sprite> ticketPrizeIcon;
  FIELDS(EndlessAccessModule, CoreModule, endlessTypization, endlessPrices, ticketPrizeIcon)

  static inline Event<> onWaveCompleted;
  static inline Event<int> onTicketUsed, onTicketCountChanged, onTicketTimerTick;

  static bool CanPurchaseTickets() { return false; }
  static int RequestTimerTimeLeft() { return 0; }
  static void PurchaseTickets(int /*ticketCount*/) {}
  static bool IsInitialized() { return static_cast<bool>(instance); }
  static int CurrentWaveIndex() { return 0; }
  static int EnemyKilledCount() { return 0; }
  Ref<Sprite> GetPrizeIcon() const { return ticketPrizeIcon; }
  bool HaveEnoughTickets() const { return false; }
  void EnterThroughMenu() {}
};
