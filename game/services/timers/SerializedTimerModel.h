#pragma once
#include "runtime/content/Asset.h"
#include "runtime/object/Enum.h"

namespace Logic::Global::Timers {
ENUM(TimeTypes, Local, Server)
ENUM(DurationTimeTypes, Dynamic, Seconds, Minutes, Hours, Days)

// The settings of a timer, in "Timers Data/" under the name of its class.
class SerializedTimerModel : public Asset {
 public:
  bool isLooped = false;
  TimeTypes timeType = TimeTypes::Local;
  DurationTimeTypes durationType = DurationTimeTypes::Dynamic;  // Dynamic: whoever launches it says how long
  int totalDurationValue = 0;
  FIELDS(SerializedTimerModel, Asset, isLooped, timeType, durationType, totalDurationValue)
};
}  // namespace Logic::Global::Timers
