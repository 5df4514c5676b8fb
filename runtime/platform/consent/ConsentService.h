#pragma once
#include <functional>
#include <string>

// The service that asks the player's consent to the use of personal data, where the law wants that.
class ConsentService {
 public:
  enum Status { Unknown, NotRequired, Required, Obtained };
  // They may be called on any thread.
  struct Callback {
    std::function<void()> onFormOpen, onComplete;
    std::function<void(const std::string& message)> onError;
  };

  static ConsentService& Current();
  virtual ~ConsentService() = default;

  virtual int GetConsentStatus() = 0;
  virtual void RequestConsentIfRequired(Callback callback) = 0;
  virtual void RequestConsent(Callback callback) = 0;  // shows the form in any case
  virtual void StopProcess() = 0;                      // no callback follows
};
