/*
 * Makes ids and replaces those of a document with its frames and layers, either all of them for a
 * copy or just the missing and repeated ones. The functions work on their own copy of the document
 * and return it.
 */
#include "DocumentIds.h"

#include <QSet>
#include <QUuid>

QString newId() { return QUuid::createUuid().toString(QUuid::WithoutBraces); }

PatternDocument rekeyDocument(PatternDocument document, const QString &id)
{
    document.id = id;
    for (PatternFrame &frame : document.frames) {
        frame.id = newId();
        for (PatternLayer &layer : frame.layers)
            layer.id = newId();
    }
    return document;
}

PatternDocument copyOfDocument(const PatternDocument &original, const QString &id, const QString &name)
{
    // Changes only ids, so every link to the cloud, the publication and the craft session has to
    // be cleared below; a new field of that kind needs its own reset here.
    PatternDocument copy = rekeyDocument(original, id);
    copy.name = name;
    copy.forkedFromId = original.id;
    copy.cloudSyncId.reset();
    copy.cloudColorCount.reset();
    copy.cloudContentHash.reset();
    copy.artworkId.reset();
    copy.publishState = PublishState::local;
    copy.publishedRevision.reset();
    copy.publishedPicture.reset();
    copy.activeCraftSessionId.reset();
    copy.craftStage = CraftStage::none;
    return copy;
}

PatternDocument mendIds(PatternDocument document)
{
    if (document.id.isEmpty())
        document.id = newId();
    // The empty id counts as taken from the start, so a missing one is replaced like a repeated
    // one. Both sets span the whole document: a layer id used in two frames stays with the first.
    QSet<QString> frameIds{QString()};
    QSet<QString> layerIds{QString()};
    const auto mend = [](QString &id, QSet<QString> &taken) {
        if (taken.contains(id))
            id = newId();
        taken.insert(id);
    };
    for (PatternFrame &frame : document.frames) {
        mend(frame.id, frameIds);
        for (PatternLayer &layer : frame.layers)
            mend(layer.id, layerIds);
    }
    return document;
}
