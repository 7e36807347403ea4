/*
 * Turns the typed price into the one to send: unreadable text gives 0, 25 gives 20.
 */
#include "DownloadPrice.h"

#include <algorithm>

int downloadPriceToSend(bool allowsDownload, bool isDerived, const QString &typed)
{
    if (!allowsDownload || isDerived)
        return 0;
    return int(std::clamp<qint64>(typed.trimmed().toLongLong(), 0, highestDownloadPrice));
}
