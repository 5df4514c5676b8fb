#pragma once
#include "game/core/util/Singleton.h"

namespace Logic::Global::Timers {
// Least form: finds the timers below its object.
class TimerManager : public Singleton<TimerManager> {
  FIELDS(TimerManager, Singleton)

 public:
  template <class T>
  Ref<T> GetTimer() const {
    return GetBelow<T>();
  }
};
}  // namespace Logic::Global::Timers
