#pragma once

#include <QDateTime>

class LanguageController;

/// How long ago a project was changed, such as "3 h ago", or the day if that was so many days ago or earlier.
QString projectAge(const QDateTime &changedAt, const QDateTime &now, const LanguageController &language,
                   int countedDays = 7);
