#pragma once
#include <optional>
#include <string>

#include "runtime/calendar/DateTime.h"

// Messages that the device shows at a set time, while the game is not running.
class NotificationService {
 public:
  // Of ordinary importance; what the locked screen shows of it is private.
  struct Channel {
    std::string id, name, description;
    bool bypassesDoNotDisturb = false, showsBadge = true, hasLights = true, vibrates = true;
  };
  // Shown once, with its whole text, until it is tapped.
  struct Notification {
    std::string title, text;
    DateTime fireTime;
    std::string smallIcon, largeIcon, intentData;
  };
  struct Opening {
    int id = 0;
    std::string intentData;
  };

  static NotificationService& Current();
  virtual ~NotificationService() = default;

  virtual void RegisterChannel(const Channel& channel) = 0;
  virtual int Send(const Notification& notification, const std::string& channel) = 0;  // gives its id
  virtual void Cancel(int id) = 0;
  virtual std::optional<Opening> LastOpening() = 0;  // the one whose tap opened the game
};
