#pragma once
#include "runtime/object/Component.h"

// Least form: only its record of what earns one star.
class StarsHelpPanel : public Component {
  FIELDS(StarsHelpPanel, Component)

 public:
  struct HelpData {
    std::string DescripionKey;
    std::vector<std::string> FormattingArgs;
  };
};
