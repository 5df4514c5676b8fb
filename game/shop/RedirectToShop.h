#pragma once
#include <string>

// Least form: remembers the page of the currency shop at which the shop is to open.
class RedirectToShop {
 public:
  std::string donatePanelType;
  static inline std::string pendingPage;

  static RedirectToShop Create(const std::string& donatePanelType) { return {donatePanelType}; }
  void Register(bool /*shopInnerRedirect*/) const { pendingPage = donatePanelType; }
};
