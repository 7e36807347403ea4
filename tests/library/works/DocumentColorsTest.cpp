/*
 * Saves one document in two states to a database in memory, and checks that its colours are worked
 * out from the visible beads and kept for just the state they were read from.
 */
#include "library/works/DocumentColors.h"

#include "store/documents/DocumentList.h"
#include "store/documents/StoredDocuments.h"
#include "store/schema/Schema.h"

#include <gtest/gtest.h>

TEST(DocumentColors, AreFoundOnceForEachState)
{
    Connection connection(":memory:");
    prepareSchema(connection);
    const auto store = [&](const QStringList &codes) {
        // The number of codes serves as the revision, 2 and then 3, so the second state can be
        // told from the first.
        PatternDocument document{.id = "rose", .width = 8, .height = 8, .revision = int(codes.size())};
        document.colors = {{"R1", "#FF0000"}, {"R2", "#FF0000"}, {"G1", "#00FF00"}};
        PatternLayer layer;
        for (int x = 0; x < codes.size(); ++x)
            layer.pixels.set(x, 0, codes[x]);
        PatternLayer hidden{.isVisible = false};
        hidden.pixels.set(0, 0, "#123456");
        document.frames = {{.layers = {layer, hidden}}};
        saveDocument(connection, document);
        return documentSummaries(connection).first();
    };
    const DocumentSummary first = store({"R1", "R2"});
    EXPECT_EQ(documentColors(connection, first).codeCount, 2);
    // R1 and R2 are two codes of one colour, so it is listed once. The bead on the hidden layer
    // adds nothing.
    EXPECT_EQ(documentColors(connection, first).colors, QList<QRgb>{0xFFFF0000});
    EXPECT_TRUE(keptDocumentColors(connection)["rose"].areOf(first));

    const DocumentSummary next = store({"G1", "#0000FF", "G1"});
    EXPECT_FALSE(keptDocumentColors(connection)["rose"].areOf(next));
    // G1 occurs twice but counts once, and a code that is itself a colour value needs no entry in
    // the document's list.
    EXPECT_EQ(documentColors(connection, next).colors, QList<QRgb>({0xFF00FF00, 0xFF0000FF}));
}
