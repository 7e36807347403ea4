/*
 * Opens the picker sheet over three stored patterns and checks what it offers and what it returns,
 * once for a choice and once when it is closed.
 */
#include "library/actions/LibraryProgram.h"

TEST(DocumentPicker, OffersWhatSuits)
{
    LibraryProgram program;
    program.store("Still");
    program.store("Cloud", {}, "cloud");
    program.store("Animation");
    PatternDocument animation = program.stored("Animation");
    // A second frame makes this an animation, so only 2 of the 3 patterns are offered.
    animation.frames += PatternFrame{.id = "second", .layers = {{.id = "second"}}};
    await(program.shared<DocumentLibrary>().save(animation));
    const auto open = [&] {
        return program.shared<Layers>().ask("Tessellane.Tasks/DocumentPickerSheet", {{"titleKey", "editorOpenOther"}});
    };

    QCoro::Task<QVariant> chosen = open();
    EXPECT_TRUE(program.shows("2 patterns"));
    program.answer("Still");
    EXPECT_EQ(await(std::move(chosen)), "Still");

    QCoro::Task<QVariant> none = open();
    EXPECT_TRUE(program.shows("2 patterns"));
    program.closeLayers();
    EXPECT_FALSE(await(std::move(none)).isValid());
}
