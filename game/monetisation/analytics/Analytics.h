#pragma once
#include <string>

namespace Grindle::Assets::Scripts::Analytics {
// Least form: nothing is sent.
class Analytics {
 public:
  static void Scene_change(const std::string& /*toScene*/) {}
};
}  // namespace Grindle::Assets::Scripts::Analytics
