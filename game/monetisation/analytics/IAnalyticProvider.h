/*
 * Lets a sender of events work with one interface, while the implementation behind it decides
 * whether they end as log text or in the analytics service.
 */
#pragma once
#include "game/monetisation/analytics/Parameter.h"

namespace Grindle::Assets::Scripts::Analytics::Modules {

// Where events go.
class IAnalyticProvider {
 public:
  // Needed so that deleting an implementation through a pointer to this base runs its own
  // destructor.
  virtual ~IAnalyticProvider() = default;
  virtual void SendEvent(const std::string& name, const std::vector<Parameter>& parameters) = 0;
};

// To the developer's log.
class DummyAnalyticsProvider : public IAnalyticProvider {
 public:
  void SendEvent(const std::string& name, const std::vector<Parameter>& parameters) override;
};

// To the analytics service.
class ServiceAnalyticsProvider : public IAnalyticProvider {
 public:
  void SendEvent(const std::string& name, const std::vector<Parameter>& parameters) override;
};

}  // namespace Grindle::Assets::Scripts::Analytics::Modules
