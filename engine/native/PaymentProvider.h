#pragma once

#include <string>

/// Plays the payment providers for `NativeHost`: it posts an order to the notify address that the request names, and
/// the phone answers as that server did. Only a server on this machine is ever told; a payment to any other fails.
namespace PaymentProvider {

/// False when the request is no payment, or names no notify address.
bool Take(const std::string& type, const std::string& message);

}
