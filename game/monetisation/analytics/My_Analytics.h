#pragma once
#include "game/core/util/Singleton.h"

// Least form: nothing is sent.
class My_Analytics : public Singleton<My_Analytics> {
  FIELDS(My_Analytics, Singleton)

 public:
  void SendSceneEnter(const std::string& /*sceneName*/) {}
};
