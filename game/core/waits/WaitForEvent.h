#pragma once
#include <string>

#include "game/core/waits/ListeningWait.h"

class Hashtable;

namespace Extensions::CustomYieldInstructions {

// Until the tutorials are told of an event of this name.
class WaitForEvent final : public ListeningWait {
 public:
  explicit WaitForEvent(std::string eventName) : eventName(std::move(eventName)) { Reset(); }
  ~WaitForEvent() override { Dispose(); }

  void Dispose();

 private:
  bool AddListeners() override;
  void RemoveListeners() override;
  void OnTutorialEvent(const Hashtable& payload);

  std::string eventName;
};

}  // namespace Extensions::CustomYieldInstructions
