#pragma once

#include <QDateTime>

class LanguageController;

/// How long ago something was, in words; a date after a week.
QString workAge(const QDateTime &time, const QDateTime &now, const LanguageController &language);
