#include "runtime/platform/StandIn.h"

#include <thread>

#include "runtime/Log.h"
#include "runtime/time/MainThread.h"
#include "runtime/time/Tween.h"

std::map<std::string, StandIn*>& StandIn::Known() {
  static std::map<std::string, StandIn*> known;
  return known;
}

void StandIn::Note(std::string request) {
  constexpr size_t remembered = 1000;
  if (sent.size() == remembered) sent.erase(sent.begin());
  sent.push_back(std::move(request));
}

void StandIn::Answer(std::function<void()> answer) const {
  switch (manner) {
    case Manner::Silent: return;
    case Manner::Late: CallAfter(lateBy, Clock::Real, std::move(answer)); return;
    case Manner::OtherThread:
      // The frame waits for it, so that a written scene plays the same each time.
      return MainThread::Run([answer] { std::thread([&] { Guarded("a service's answer", answer); }).join(); });
    // Falls through to run the answer a second time, so only that last use may move it away.
    case Manner::Twice: MainThread::Run(answer); [[fallthrough]];
    default: MainThread::Run(std::move(answer));
  }
}
