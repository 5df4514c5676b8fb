#pragma once
#include <string>

// The device's sheet that passes something on to another application.
class ShareService {
 public:
  static ShareService& Current();
  virtual ~ShareService() = default;

  virtual void ShareFile(const std::string& path, const std::string& subject, const std::string& text) = 0;
  virtual void ShareText(const std::string& text) = 0;  // throws when no application takes it
};
