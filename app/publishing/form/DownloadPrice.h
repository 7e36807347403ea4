#pragma once

#include <QString>

/// In credits.
constexpr int highestDownloadPrice = 20;

/// What others pay for the artwork, whatever was typed. What was made from an artwork of someone else is free.
int downloadPriceToSend(bool allowsDownload, bool isDerived, const QString &typed);
