/*
 * Reads the typed price as whole credits from 0 to 20: "50" gives 20, while "-3" or unreadable
 * text gives 0.
 */
#include "DownloadPrice.h"

int downloadPriceToSend(bool allowsDownload, const PatternDocument &document, const QString &typed)
{
    if (!allowsDownload || document.sourceArtworkId)
        return 0;
    return int(std::clamp<qint64>(typed.trimmed().toLongLong(), 0, highestDownloadPrice));
}
