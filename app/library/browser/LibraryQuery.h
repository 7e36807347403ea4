#pragma once

#include "library/browser/LibraryEntry.h"
#include "library/browser/LibraryFilter.h"
#include "store/folders/FolderIndex.h"

/// All that lies on this device.
struct LibraryContent {
    FolderIndex folders;
    /// The last changed one first.
    QList<DocumentSummary> documents;
};

/// How many works are there at each stage.
struct StageCounts {
    Q_GADGET
    FIELD(int, all)
    FIELD(int, draft)
    FIELD(int, finalized)

    bool operator==(const StageCounts &) const = default;
};

struct ColorShare {
    Q_GADGET
    /// "#RRGGBB"
    FIELD(QString, color)
    FIELD(int, count)
};

/// What the user wants to see of the library.
struct LibraryQuery {
    using Painted = QHash<QString, DocumentColors>;

    /// Without a search, only what lies in it is shown.
    QString folder;
    QString search;
    /// What works without a name are called.
    QString unnamed;
    LibraryStage stage = LibraryStage::all;
    LibrarySort sort = LibrarySort::updatedDesc;
    LibraryFilter filter;

    bool isSearch() const { return !search.trimmed().isEmpty(); }
    bool isNarrowed() const { return stage != LibraryStage::all || filter.limitCount() > 0; }

    struct Answer {
        /// The first ones, as many as are asked for.
        QList<LibraryEntry> entries;
        /// All works there that the user can choose. Of the others, only a name is here yet: nobody may change what the
        /// server still has to send.
        QStringList choosable;
        /// Of the folder and all below it, or of the whole library while searching.
        StageCounts counts;
        /// How many works lie there without any filter.
        int workCount = 0;
    };
    Answer answer(const LibraryContent &library, const Painted &painted,
                  qsizetype most = std::numeric_limits<int>::max()) const;

    /// The colours that most works in view use.
    QList<ColorShare> commonColors(const LibraryContent &library, const Painted &painted) const;

private:
    bool isFound(const QString &name) const
    {
        return (name.isEmpty() ? unnamed : name).contains(search.trimmed(), Qt::CaseInsensitive);
    }
    QSet<QString> foldersInView(const LibraryContent &library) const;
    QList<ShownFolder> folders(const LibraryContent &library, const QHash<QString, int> &matches) const;
    void sortWorks(QList<const DocumentSummary *> &works) const;
};
