#pragma once

namespace sdk {
class IMaxSdk;
}

namespace consent {

enum class ConsentStatus { Accepted, Rejected, NotSet };

// A service that needs to know whether it may use what it learns about the player.
class IConsentConsumer {
public:
    virtual ~IConsentConsumer() = default;
    virtual ConsentStatus GetConsentStatus() const = 0;
    virtual bool HasUserConsent() const = 0;
    virtual void SetHasUserConsent(bool value) = 0;
    virtual bool IsUserConsentSet() const = 0;
    virtual void SetDoNotSell(bool value) = 0;
};

// Passes the player's consent to the service that shows the advertising.
class ConsentConsumerApplovin final : public IConsentConsumer {
public:
    explicit ConsentConsumerApplovin(sdk::IMaxSdk& maxSdk) : _maxSdk(maxSdk) {}

    ConsentStatus GetConsentStatus() const override;
    bool HasUserConsent() const override;
    void SetHasUserConsent(bool value) override;
    bool IsUserConsentSet() const override;
    void SetDoNotSell(bool value) override;

private:
    sdk::IMaxSdk& _maxSdk;
};

}  // namespace consent
