#pragma once

#include <QString>

class AuthNotifier;
class Session;
struct Location;

/// Where a location leads instead, for this user; empty when it is fine as it is.
QString routeRedirect(const Location &location, const AuthNotifier &auth, const Session &session);
