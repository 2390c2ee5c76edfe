#include "platform/kit/List.h"

namespace kit {

namespace {

// Holds for one call, also when that fails.
class Meanwhile {
public:
    explicit Meanwhile(bool& flag) : flag_(flag) { flag_ = true; }
    ~Meanwhile() { flag_ = false; }
    Meanwhile(const Meanwhile&) = delete;
    Meanwhile& operator=(const Meanwhile&) = delete;

private:
    bool& flag_;
};

}  // namespace

void ListData::replace(std::vector<Any> items) {
    items_ = std::move(items);
    emit(CHANGE);
}

void ListData::insert(const Any& item, int index) {
    items_.insert(items_.begin() + std::clamp(index, 0, length()), item);
    emit(CHANGE);
}

void ListData::remove(int index) {
    if (index < 0 || index >= length()) return;
    items_.erase(items_.begin() + index);
    emit(CHANGE);
}

void Row::setData(const Any& data) {
    data_ = data;
    invalidate(DATA);
}

void Row::setSelected(bool selected) {
    if (selected == selected_) return;
    selected_ = selected;
    invalidate(SELECTED);
    emit(CHANGE);
}

void List::listen() {
    addEventListener(display::TOUCH, on(this, &List::onRowTouch));
    ScrollContainer::listen();
}

void List::setDataProvider(const Ref<ListData>& data) {
    if (data == data_) return;
    data_ = data;
    heard_.follow(data, {{CHANGE, on(this, &List::dataChanged)}});
    setVerticalScrollPosition(0);
    setHorizontalScrollPosition(0);
    setSelectedIndex(-1);
    dataChanged();
}

void List::setRowFactory(RowFactory factory) {
    factory_ = std::move(factory);
    for (const auto& row : std::exchange(rows_, {})) row->removeFromParent(true);
    rowWidth_ = -1;
    dataChanged();
}

void List::setTypicalItem(const Any& item) {
    typical_ = item;
    rowWidth_ = -1;
    invalidate(SIZE);
}

void List::setLayout(const Layout& layout) {
    layout_ = layout;
    invalidate(SIZE);
}

void List::dataChanged() {
    refresh_ = true;
    invalidate(DATA);
}

void List::refreshViewPort() { dataChanged(); }

void List::measureTypical() {
    if (rowWidth_ >= 0 || !factory_ || !data_ || (typical_.isEmpty() && data_->length() == 0)) return;
    const Ref<Row> row = makeRow();  // it serves as the first one
    content().addChild(row);
    row->setOwner(this);
    row->setData(typical_.isEmpty() ? data_->at(0) : typical_);
    row->validate();
    rowWidth_ = row->width(), rowHeight_ = row->height();
    row->setVisible(false);
}

void List::measureContent(double windowWidth, double windowHeight) {
    measureTypical();
    const int count = data_ && rowWidth_ >= 0 ? data_->length() : 0;
    const double room = std::isnan(windowWidth) ? rowWidth_ : windowWidth;
    tiles_ = layout_.tiles(count, std::max(rowWidth_, 0.0), std::max(rowHeight_, 0.0), room,
                           std::isnan(windowHeight) ? 0 : windowHeight);
    contentWidth_ = tiles_.width, contentHeight_ = tiles_.height;
}

Ref<Row> List::freeRow(int index) {
    for (const auto& row : rows_)
        if (row->index() == index) return row;
    for (const auto& row : rows_)
        if (!row->isShown()) return row;
    return makeRow();
}

Ref<Row> List::makeRow() {
    const Ref<Row> row = factory_();
    row->addEventListener(CHANGE, on(this, &List::onRowChange));
    return rows_.emplace_back(row);
}

void List::scrolled() {
    const bool isRefreshing = std::exchange(refresh_, false);
    const auto isNear = [&](int index) {
        const display::Point corner = tiles_.at(index);
        const double x = corner.x - horizontalScrollPosition(), y = corner.y - verticalScrollPosition();
        return index < tiles_.count && x + rowWidth_ > 0 && y + rowHeight_ > 0 && x < windowWidth() &&
               y < windowHeight();
    };
    for (const auto& row : std::vector(rows_))
        if (row->isShown() && !isNear(row->index())) {
            row->setIndex(-1);
            row->setVisible(false);
        }
    if (tiles_.count == 0) return;
    const bool isRow = layout_.kind == Layout::HORIZONTAL;
    const double position =
        isRow ? horizontalScrollPosition() - tiles_.startX : verticalScrollPosition() - tiles_.startY;
    const double step = std::max(1.0, isRow ? tiles_.stepX : tiles_.stepY),
                 window = isRow ? windowWidth() : windowHeight();
    const int across = isRow ? 1 : tiles_.across;
    const int first = std::max(0, static_cast<int>(std::floor(position / step))) * across;
    const int last = std::min(tiles_.count, (static_cast<int>(std::ceil((position + window) / step)) + 1) * across);
    for (int index = first; index < last; ++index) {
        if (!isNear(index)) continue;
        const Ref<Row> row = freeRow(index);
        place(*row, index, isRefreshing || row->index() != index);
    }
}

void List::place(Row& row, int index, bool isNew) {
    const display::Point corner = tiles_.at(index);
    row.setX(corner.x);
    row.setY(corner.y);
    if (isNew) {
        row.setOwner(this);
        row.setIndex(index);
        row.setData(data_->at(index));
        const Meanwhile selecting(selecting_);
        row.setSelected(index == selected_);
    }
    if (!row.parent()) content().addChild(self(&row));
    row.setVisible(true);
    row.onPlaced();
}

void List::setSelectedIndex(int index) {
    if (index == selected_) return;
    selected_ = index;
    base::FirstError error;
    {
        const Meanwhile selecting(selecting_);
        for (const auto& row : std::vector(rows_))
            if (row->isShown()) error.guard([&] { row->setSelected(row->index() == index); });
    }
    error.guard([&] { emit(CHANGE); });
    error.passOn();
}

void List::onRowChange(Event& event) {
    const auto* row = dynamic_cast<Row*>(event.target);
    if (selecting_ || !row || !row->isShown()) return;
    if (row->isSelected()) setSelectedIndex(row->index());
    else if (row->index() == selected_) setSelectedIndex(-1);
}

void List::onRowTouch(display::TouchEvent& event) {
    const display::Touch* ended = selectable_ ? event.touch(this, display::TouchPhase::ENDED) : nullptr;
    if (!ended) return;
    for (const auto& row : std::vector(rows_))
        if (row->isShown() && row->isEnabled() && ended->isOn(row.get()) && ended->isOver(*row))
            return setSelectedIndex(row->index());
}

void List::dispose() {
    rows_.clear();  // the content disposes them
    ScrollContainer::dispose();
}

}  // namespace kit
