/*
 * Turns an event's parameters into the form its destination takes: one line of text for the log,
 * or typed name and value pairs that pass through My_Analytics and so meet its switch and its
 * queue.
 */
#include "game/monetisation/analytics/IAnalyticProvider.h"

#include "game/monetisation/analytics/My_Analytics.h"
#include "runtime/Log.h"

namespace Grindle::Assets::Scripts::Analytics::Modules {

void DummyAnalyticsProvider::SendEvent(const std::string& name, const std::vector<Parameter>& parameters) {
  std::string list;
  // The list is empty just before the first parameter, so no comma leads or trails: "a=1, b=2".
  for (const Parameter& parameter : parameters) list += (list.empty() ? "" : ", ") + parameter.ToString();
  Log::Note("analytic event " + name + ": params: " + list);
}

void ServiceAnalyticsProvider::SendEvent(const std::string& name, const std::vector<Parameter>& parameters) {
  AnalyticsService::Parameters converted;
  for (const Parameter& parameter : parameters) {
    // The last branch needs no test, because a Parameter is built with exactly one of its three
    // values set.
    if (parameter.StringValue)
      converted.push_back({parameter.ParameterName, *parameter.StringValue});
    else if (parameter.DoubleValue)
      converted.push_back({parameter.ParameterName, *parameter.DoubleValue});
    else
      converted.push_back({parameter.ParameterName, *parameter.LongValue});
  }
  // With no instance the event is dropped, as the queue belongs to the instance.
  if (My_Analytics::instance) My_Analytics::instance->SendServiceAnalytic(name, converted);
}

}  // namespace Grindle::Assets::Scripts::Analytics::Modules
