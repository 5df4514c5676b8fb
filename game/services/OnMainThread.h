#pragma once
#include <functional>
#include <memory>

#include "runtime/object/Ref.h"
#include "runtime/time/MainThread.h"

// For a service's answer: it reaches its owner on the main thread, once, and only while that exists.
template <class... Arguments, class Owner, class Call>
std::function<void(Arguments...)> OnMainThread(Owner* owner, Call call) {
  return [alive = Ref<Owner>(owner), call, answered = std::make_shared<bool>()](Arguments... arguments) {
    MainThread::Run([=] {
      if (alive && !std::exchange(*answered, true)) call(arguments...);
    });
  };
}
