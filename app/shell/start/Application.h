#pragma once

#include "components/metrics/Metrics.h"
#include "components/texts/LanguageController.h"
#include "components/theme/AppColors.h"
#include "components/theme/Theme.h"
#include "core/settings/Preferences.h"

#include <QDir>

/// Every object that the program has once, built in the order in which they need each other.
/// A test builds its own with a folder of its own.
class Application {
public:
    explicit Application(const QDir &profile);

    void shareWith(QQmlEngine &engine);

    Preferences preferences;
    LanguageController language;
    Theme theme;
    AppColors colors;
    Metrics metrics;
};
