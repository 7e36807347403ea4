/*
 * Tries the colour mixer, the rules for palette codes and the dialog for an own colour. The first
 * two are called directly. The dialog runs in a small QML scene: open() hands it a JSON text,
 * clicks and keys work it, and a callback stores the result in the property that answer() reads.
 * That happens later, so the tests wait for it.
 */
#include "components/colors/MixedColor.h"
#include "components/motion/Motion.h"
#include "editor/colors/own/PaletteCodes.h"
#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(MixedColor, KeepsItsHueWhileItIsGrey)
{
    MixedColor mixed;
    mixed.setColor("#80FF8800");
    const double hue = mixed.hue();
    // Black has no hue of its own, so the mixer must remember the last one, or the pick at full
    // strength below couldn't return to FF8800. The alpha of 80 survives as well.
    mixed.pick(hue, 0, 0);
    EXPECT_EQ(mixed.color(), QColor("#80000000"));
    mixed.pick(mixed.hue(), 1, 1);
    EXPECT_EQ(mixed.hex(), "FF8800");
    mixed.take(Qt::white);
    // 300 is cut to 255, the most a channel holds.
    mixed.setChannel(3, 300);
    EXPECT_EQ(mixed.channels(), (QList<int>{255, 255, 255, 255}));
    EXPECT_EQ(mixed.hue(), hue);
}

TEST(MixedColor, TakesOnlyWholeHexTexts)
{
    const struct {
        const char *text;
        const char *hex;
    } cases[] = {{" #ff8800 ", "FF8800"}, {"FFF", "000000"}, {"80FF8800", "000000"}, {"FF88ZZ", "000000"}};
    for (const auto &[text, hex] : cases) {
        // A new mixer starts at black, so 000000 means that the text was refused: for three
        // digits, for eight, or for a letter beyond F.
        MixedColor mixed;
        mixed.takeHex(text);
        EXPECT_EQ(mixed.hex(), hex) << text;
    }
}

static QVariantList paletteWith(const QStringList &codes)
{
    QVariantList palette;
    for (const QString &code : codes)
        palette += QVariantMap{{"code", code}, {"color", "#FF0000"}};
    return palette;
}

TEST(PaletteCodes, AreShortAndTheNextOneIsFree)
{
    // Signs and spaces go, letters become capitals, and of X9Y8Z7 the first three characters stay.
    EXPECT_EQ(PaletteCodes::normalized("x-9 y8z7"), "X9Y");
    EXPECT_EQ(PaletteCodes::nextFree({}), "C01");
    QStringList codes{"C01", "C02", "C04"};
    EXPECT_EQ(PaletteCodes::nextFree(paletteWith(codes)), "C03");
    // This makes 153 codes, more than C01 to C99 can supply, so the search must go on beyond them
    // without repeating one.
    for (int i = 0; i < 150; ++i)
        codes += PaletteCodes::nextFree(paletteWith(codes));
    EXPECT_EQ(QSet(codes.begin(), codes.end()).size(), codes.size());
    EXPECT_EQ(PaletteCodes::faultOf("C01", paletteWith(codes)), "editorPaletteCodeAlreadyExists");
    EXPECT_EQ(PaletteCodes::faultOf("c01", paletteWith(codes)), "");
    EXPECT_EQ(PaletteCodes::faultOf("C-1", {}), "editorPaletteCodeAlnumOnly");
}

namespace {

class OwnColor : public testing::Test {
protected:
    OwnColor() { view.shared<Motion>().setReduced(true); }

    /// The answer comes once the dialog has closed.
    void open(const QByteArray &properties)
    {
        QMetaObject::invokeMethod(view.root(), "open", Q_ARG(QVariant, QString(properties)));
    }
    QVariantMap answer() { return view.root()->property("answer").toMap(); }
    void press(const QString &text) { view.click(*view.button(text)); }

    TestView view{R"(
        Item {
            property var answer
            function open(properties) {
                Layers.open("Tessellane.Editor/OwnColorDialog", JSON.parse(properties), given => { answer = given })
            }
            LayerHost {}
        })",
                  {700, 900}};
};

} // namespace

TEST_F(OwnColor, GetsAFreeCodeAndIsNewToItsPalette)
{
    // The palette writes the same red in small letters and still counts as having it. C01 is
    // taken, so C02 is offered.
    open(R"({"initial": "#FF0000", "palette": [{"code": "C01", "color": "#ff0000"}]})");
    view.button("OK");
    EXPECT_FALSE(view.button("OK")->isEnabled()) << "the palette has it";
    press("Dark Blue");
    press("OK");
    EXPECT_TRUE(view.waitUntil([&] { return answer() == QVariantMap{{"code", "C02"}, {"color", "#0000CC"}}; }));
}

TEST_F(OwnColor, TakesTheCodeThatIsTyped)
{
    open(R"({"palette": [{"code": "K7", "color": "#ff0000"}]})");
    press("Colour code");
    view.button("Random");
    view.pressKey(Qt::Key_K);
    // The minus doesn't get into the code, which becomes K7, the one that the palette already has.
    view.pressKey(Qt::Key_Minus);
    view.pressKey(Qt::Key_7);
    view.pressKey(Qt::Key_Return);
    view.waitUntilGone("Random");
    EXPECT_FALSE(view.button("OK")->isEnabled()) << "cells could mean either";
    press("Colour code");
    view.button("Random");
    // The entry goes on from K7: to K78, back to K7, then to K79.
    press("8");
    press("⌫");
    press("9");
    view.pressKey(Qt::Key_Return);
    view.waitUntilGone("Random");
    press("OK");
    EXPECT_TRUE(view.waitUntil([&] { return answer()["code"] == "K79"; }));
}
