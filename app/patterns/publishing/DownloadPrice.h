#pragma once

#include "patterns/document/PatternDocument.h"

/// In credits.
constexpr int highestDownloadPrice = 20;

/// What others pay for the artwork, whatever was typed. What was made from an artwork of someone else is free.
int downloadPriceToSend(bool allowsDownload, const PatternDocument &document, const QString &typed);
