#include "runtime/platform/StandIn.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"

namespace ServiceCommands {

StandIn& TakeService(Line& line) {
  std::string name = line.Take("the service").text, names;
  for (const auto& [known, service] : StandIn::All()) {
    if (known == name) return *service;
    // Names that do not match are gathered on the way, so the failure can list every service there
    // is.
    names += " " + known;
  }
  throw Failure("there is no service '" + name + "'; there are:" + names);
}

void Service(Line& line) {
  using enum StandIn::Manner;
  static const std::map<std::string, StandIn::Manner> manners = {
      {"works", Works}, {"fails", Fails}, {"late", Late}, {"twice", Twice}, {"thread", OtherThread}, {"never", Silent}};
  StandIn& service = TakeService(line);
  std::string word = line.Take("how it behaves").text;
  // A manner word wins over a setting of the same name. Anything else is a setting, whose value is
  // the rest of the line joined by single spaces.
  if (auto manner = manners.find(word); manner != manners.end()) {
    service.manner = manner->second;
    if (service.manner == Late) service.lateBy = line.TakeNumberOr(3);
  } else {
    std::string value;
    while (line.HasMore()) value += (value.empty() ? "" : " ") + line.Take("the value").text;
    if (!service.Set(word, value)) throw Failure("the service does not understand that");
  }
  line.End();
}

void ExpectSent(Line& line) {
  Director::Start();
  const StandIn& service = TakeService(line);
  std::string part = line.Take("the text").text, all;
  int found = 0;
  for (const std::string& request : service.sent) {
    // A request counts once, however often the text occurs in it.
    found += request.find(part) != std::string::npos;
    all += "\n  " + request;
  }
  // A given count must match exactly, so 0 demands that no request had the text; without one, a
  // single match will do.
  bool holds = line.HasMore() ? found == line.TakeWhole("how often") : found > 0;
  if (!holds) throw Failure("it was sent " + std::to_string(found) + " times, among:" + all);
}

const bool known = Commands::Add(
    "Outside services",
    {{"service", "NAME works|fails|late [SECONDS]|twice|thread|never, or NAME SETTING VALUE",
      "how a stand-in answers from now to the end of this launch; its header lists its settings", &Service},
     {"expect sent", "NAME TEXT [COUNT]", "the service got a request with this text in this launch", &ExpectSent}});

}  // namespace ServiceCommands
