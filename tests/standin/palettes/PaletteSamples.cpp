/*
 * Fills the store with four palettes of one owner, with 12 to 96 colours. Each add() puts its
 * palette in front, so the last one here is the first in the lists.
 */
#include "Palettes.h"

#include <QColor>

namespace standin {

void Palettes::addSamples(const Account &owner)
{
    const QStringList autumn{"#7A2E1F", "#B5482A", "#D96C2C", "#E8933A", "#F0B95A", "#C9A227",
                             "#8A7A2B", "#5E6B2E", "#3F4A26", "#5B3A1E", "#8B5E3C", "#C69C6D"};
    const QStringList sea{"#F4FBFF", "#D5EEF7", "#A6DBEA", "#6FC3DD", "#3BA4C9", "#1F82B0", "#186592",
                          "#124A70", "#0C3350", "#F2E3C2", "#E3C98F", "#C7A364", "#FF9E80", "#FF7361"};
    const QStringList sweets{"#FFF1F4", "#FFD9E2", "#FFB8CB", "#FF92AF", "#F76C93", "#E0487A", "#FFF3D6", "#FFE2A3",
                             "#FFCB6B", "#DDF3E4", "#B2E3C5", "#83CFA5", "#E6DDFB", "#C7B5F2", "#A58BE3", "#7A5B47"};
    QStringList rainbow;
    // Four rows of 24 hues, 15 degrees apart, each row paler and darker than the one before. Place
    // 95 is in row 3 with hue 345, saturation 70 and value 175.
    for (int place = 0; place < 96; ++place)
        rainbow += QColor::fromHsv(place % 24 * 15, 235 - place / 24 * 55, 250 - place / 24 * 25).name().toUpper();
    add(owner, "秋日森林", autumn, "落叶、蘑菇和小松鼠都用得上。");
    add(owner, "海边的风", sea, "从浪花到深海，再加一点沙滩和珊瑚。");
    add(owner, "彩虹九十六色", rainbow);
    add(owner, "草莓甜品店", sweets,
        "奶油、草莓和薄荷，适合做小蛋糕、冰淇淋和软乎乎的小动物。颜色不多，新手也能很快找齐。");
}

} // namespace standin
