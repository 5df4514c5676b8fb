#pragma once
#include "runtime/calendar/TimeSpan.h"
#include "runtime/object/Component.h"

enum class PurchaseType : int;

namespace Logic::IAP {

// The events of one family of timed offers. Their listener has an OnTimerChanged and an OnTimerExpired.
struct OfferEvents {
  Event<PurchaseType>& purchaseCompleted;
  Event<TimeSpan>& timerChanged;
  Event<>& timerElapsed;

  template <class Listener>
  void Add(Listener* listener, void (Listener::*onPurchase)(PurchaseType)) const {
    purchaseCompleted.Add(listener, onPurchase);
    timerChanged.Add(listener, &Listener::OnTimerChanged);
    timerElapsed.Add(listener, &Listener::OnTimerExpired);
  }
  template <class Listener>
  void Remove(Listener* listener, void (Listener::*onPurchase)(PurchaseType)) const {
    purchaseCompleted.Remove(listener, onPurchase);
    timerChanged.Remove(listener, &Listener::OnTimerChanged);
    timerElapsed.Remove(listener, &Listener::OnTimerExpired);
  }
};

}  // namespace Logic::IAP
