/*
 * Chooses the same settings twice in the sheet for the AI's style, once closing it and once
 * pressing Done, to show that the choices count only after Done and then outlast a restart.
 */
#include "components/layers/Layers.h"
#include "editor/ai/AiSettings.h"
#include "support/TestProgram.h"

#include <gtest/gtest.h>

TEST(AiSettingsSheet, KeepsWhatIsChosenOnceItIsDone)
{
    TestProgram program({900, 800});
    const auto present = [&] { return program.shared<AiSettings>().present(); };
    const auto choose = [&] {
        program.shared<Layers>().open("Tessellane.Editor/AiSettingsSheet");
        for (const QString choice : {"Scene", "More options", "No background", "View", "From slightly above"})
            program.answer(choice);
    };
    choose();
    program.closeLayers();
    EXPECT_EQ(present(), VoziruroSettings());

    choose();
    program.answer("Done");
    const VoziruroStyle style{"lineless", "detailed shading", "highly detailed", "low top-down"};
    // presetId is empty although Scene was chosen, because a detail was changed after it.
    EXPECT_EQ(present(), (VoziruroSettings{.style = style, .presetId = "", .noBackground = true}));
    program.restart();
    EXPECT_EQ(present().style, style);
    EXPECT_TRUE(present().noBackground);
}
