#include "library/actions/LibraryProgram.h"

TEST(DocumentPicker, OffersWhatSuits)
{
    LibraryProgram program;
    const auto keep = [&](const QString &id, DesignStage stage, int frames) {
        program.store(id);
        PatternDocument document = program.stored(id);
        document.designStage = stage;
        for (int i = 1; i < frames; ++i)
            document.frames += PatternFrame{.id = id + QString::number(i), .layers = {{.id = id + QString::number(i)}}};
        await(program.shared<DocumentLibrary>().save(document));
    };
    keep("Finished", DesignStage::done, 1);
    keep("Draft", DesignStage::draft, 1);
    keep("Animation", DesignStage::done, 2);
    program.store("Cloud", {}, "cloud");
    const auto open = [&](const QString &documents) {
        const QVariantMap properties{{"titleKey", "editorOpenOther"}, {"documents", documents}, {"currentId", "Draft"}};
        return program.shared<Layers>().ask("Tessellane.Tasks/DocumentPickerSheet", properties);
    };

    QCoro::Task<QVariant> finished = open("finished");
    EXPECT_TRUE(program.shows("1 pattern"));
    program.answer("Finished");
    EXPECT_EQ(await(std::move(finished)), "Finished");

    QCoro::Task<QVariant> still = open("still");
    EXPECT_TRUE(program.shows("2 patterns"));
    program.closeLayers();
    EXPECT_FALSE(await(std::move(still)).isValid());
}
