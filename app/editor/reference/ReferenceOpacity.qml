import Tessellane.Components
import Tessellane.Editor

// How faint the reference picture is.
SliderRow {
    text: Texts.translate("refImageOpacity")
    from: 0.15
    to: 1
    stepSize: 0
    value: ReferenceImageStore.state.opacity
    valueText: Math.round(100 * value) + "%"
    onMoved: value => ReferenceImageStore.change({opacity: value})
}
