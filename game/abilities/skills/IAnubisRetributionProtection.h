#pragma once

// A unit whose crew the skills that kill outright may have to spare.
class IAnubisRetributionProtection {
 public:
  virtual ~IAnubisRetributionProtection() = default;
  virtual bool IsProtectsFtomAnubisRetributionSkill() const = 0;
};
