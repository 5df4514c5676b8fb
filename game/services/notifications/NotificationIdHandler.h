/*
 * Keeps the id of a sent notification under a key in the saved values. The base class handles the
 * key, while BaseNotificationIdHandler adds a typed value whose storing is left to the platform's
 * subclass. The dummy saves and deletes nothing.
 */
#pragma once
#include <string>

#include "runtime/storage/Saved.h"

namespace Logic::Global::Notifications {
// Where the device's id of a scheduled notification is saved.
class NotificationIdHandler {
 public:
  explicit NotificationIdHandler(std::string key) : key(std::move(key)) {}
  virtual ~NotificationIdHandler() = default;
  static NotificationIdHandler& DummyIdHandler();

  const std::string& Key() const { return key; }
  virtual void SaveKey() = 0;
  virtual bool HasKey() const { return Saved::Has(key); }
  virtual void DeleteKey() { Saved::Remove(key); }

 private:
  std::string key;
};

// For a notification whose id nobody needs.
class DummyNotificationIdHandler : public NotificationIdHandler {
 public:
  DummyNotificationIdHandler() : NotificationIdHandler("") {}
  void SaveKey() override {}
  // Claims a key although none is saved, so code that goes on to read an id must check the
  // handler's type as well.
  bool HasKey() const override { return true; }
  void DeleteKey() override {}
};

inline NotificationIdHandler& NotificationIdHandler::DummyIdHandler() {
  static DummyNotificationIdHandler dummy;
  return dummy;
}

template <class TValue>
class BaseNotificationIdHandler : public NotificationIdHandler {
 public:
  using NotificationIdHandler::NotificationIdHandler;
  virtual TValue Value() const = 0;
  virtual void SetValue(TValue value) = 0;
};
}  // namespace Logic::Global::Notifications
