// How tickets are spent, bought, and grow back.
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/Log.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/storage/Saved.h"

bool EndlessAccessModule::UseTicketsForAccess() {
  if (currentTicketCount <= 0) return false;
  SetTicketCount(currentTicketCount - ticketsPerEnter);
  onTicketUsed(ticketsPerEnter);
  // The first entry draws the rewards; later ones keep them. The attempt count below relies on
  // generatorData being filled here.
  if (!generatorData) GenerateNewRewards();
  // While the routine runs a ticket is already growing, and a new date would throw away its
  // progress. The date must be set before the start, because the routine reads it first.
  if (!ticketRoutine.IsRunning()) SetTicketUseDate(Calendar::Now());
  StartTicketGeneration();
  SoundsManager::PlaySound("Purchase");
  startWaveIndex = currentWaveIndex;
  InitController::instance->EndlessModeSelected();
  generatorData->SetAttemptCount(generatorData->AttemptCount() + 1);
  return true;
}

// A reward may come before the module has read its own count.
void EndlessAccessModule::PurchaseTickets(int ticketCount) {
  if (!instance) return;
  // Until the module is initialised its own count is not to be relied on, so the stored one is
  // used, or the maximum if none is stored.
  int before = instance->isInitialized ? instance->currentTicketCount
                                       : Saved::GetInt(TicketCountSaveString, instance->currentMaxTicketCount);
  Guarded("the report of bought tickets", [=] { GameMessages::EndlessTicketPurchase(before, ticketCount); });
  instance->SetTicketCount(before + ticketCount);
}

// Time until all tickets are back, not just the next: with 600 seconds per ticket, 2 missing and
// 100 seconds gone, 2 * 600 - 100 = 1100.
int EndlessAccessModule::RequestTimerTimeLeft() {
  if (!CanPurchaseTickets()) return 0;
  double missing = static_cast<double>(instance->currentMaxTicketCount) - instance->currentTicketCount;
  return static_cast<int>(instance->OneTicketGenerationDuration() * missing - instance->SecondsSinceTicketUse());
}

void EndlessAccessModule::SetTicketCount(int count) {
  Saved::SetInt(TicketCountSaveString, currentTicketCount = count);
  onTicketCountChanged(count);
}

void EndlessAccessModule::SetTicketUseDate(DateTime date) {
  ticketUseDate = date;
  Saved::SetText(TicketUseDateSaveString, date.ToStored());
}

double EndlessAccessModule::SecondsSinceTicketUse() const { return (Calendar::Now() - ticketUseDate).TotalSeconds(); }

void EndlessAccessModule::StartTicketGeneration() {
  if (!ticketRoutine.IsRunning()) ticketRoutine = StartRoutine(TicketGeneration());
}

Routine EndlessAccessModule::TicketGeneration() {
  int duration = OneTicketGenerationDuration();
  double elapsed = SecondsSinceTicketUse();
  ShowTicketProgress(elapsed < duration ? static_cast<int>(duration - elapsed) : duration);
  while (!AreTicketsFull()) {
    // One ticket at most per pass, and any surplus is dropped. RecheckTicketGeneration credits
    // longer absences before it starts the routine.
    if (elapsed >= duration) {
      ShowTicketProgress(duration);
      TicketGenerated(1);
      elapsed = 0;
      if (AreTicketsFull()) break;
    }
    co_await RealSeconds(1);
    elapsed++;
    ShowTicketProgress(nextTicketGenerationSecondsLeft - 1);
    onTicketTimerTick(RequestTimerTimeLeft());
  }
  nextTicketGenerationProgress = 0;
  nextTicketGenerationSecondsLeft = 0;
  onTicketTimerTick(0);
}

// With 150 of 600 seconds left the progress is 1 - 0.25 = 0.75.
void EndlessAccessModule::ShowTicketProgress(int secondsLeft) {
  nextTicketGenerationSecondsLeft = std::max(secondsLeft, 0);
  nextTicketGenerationProgress =
      1 - static_cast<float>(nextTicketGenerationSecondsLeft) / static_cast<float>(OneTicketGenerationDuration());
}

void EndlessAccessModule::TicketGenerated(int count) {
  if (AreTicketsFull()) return;
  SetTicketUseDate(Calendar::Now());
  SetTicketCount(std::min(std::max(currentTicketCount + count, 0), currentMaxTicketCount));
}

// For the time in which the game did not run.
void EndlessAccessModule::RecheckTicketGeneration() {
  if (AreTicketsFull()) return;
  // StartTicketGeneration ignores a running routine, so it has to stop here to begin again from
  // the corrected date.
  ticketRoutine.Stop();
  if (Calendar::BringBack(ticketUseDate)) SetTicketUseDate(ticketUseDate);
  double duration = OneTicketGenerationDuration();
  double grown = std::floor(SecondsSinceTicketUse() / duration);
  // The sum stays a double, so a very long absence cannot overflow an int before the cap applies.
  if (currentTicketCount + grown >= currentMaxTicketCount) {
    SetTicketCount(currentMaxTicketCount);
    return onTicketTimerTick(0);
  }
  if (grown > 0) {
    // The date moves on by whole tickets only: after 1500 seconds at 600 each, 2 tickets are added
    // and the date advances by 1200, so the other 300 count towards the next.
    SetTicketUseDate(ticketUseDate.AddSeconds(grown * duration));
    SetTicketCount(currentTicketCount + static_cast<int>(grown));
  }
  StartTicketGeneration();
}
