#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "runtime/object/Enum.h"

// The base of what plays an outside service on this machine. It can be made to behave as badly as a real one, and
// remembers what it was sent. One that exists is known by its name to the director's "service" and "expect sent".
class StandIn {
 public:
  INNER_ENUM(Manner, Works, Fails, Late, Twice, OtherThread, Silent)

  Manner manner = Manner::Works;
  float lateBy = 3;               // real seconds
  std::vector<std::string> sent;  // the latest requests, a line each

  static const std::map<std::string, StandIn*>& All() { return Known(); }

  // What only this service can be told, such as "reward" "never". False when it is not understood.
  virtual bool Set(const std::string& /*setting*/, const std::string& /*value*/) { return false; }

 protected:
  explicit StandIn(const std::string& name) { Known()[name] = this; }
  ~StandIn() = default;

  bool Fails() const { return manner == Manner::Fails; }
  void Note(std::string request);
  // Gives the answer in the present manner, and never inside this call. It may run on another thread.
  void Answer(std::function<void()> answer) const;

 private:
  static std::map<std::string, StandIn*>& Known();
};
